import { useRef, useState } from 'react'
import type { DetectedFace } from '@/platform/CaptureCamera'
import type { FrameSize } from '@/platform/frame-reading'
import { steadyNow } from '@/platform/steady-clock'
import type { DocumentGuidance } from './document-check'
import type { FaceGuidance } from './face-check'
import { judgeDocument, judgeFaces } from './judgement'
import type { LumaGrid } from './luma-grid'
import type { MeasuredLayout } from './use-layout'

const FACE_EVAL_INTERVAL_MS = 200

type Pause = { isShooting: () => boolean; isWarm: () => boolean }

/** What to change about the document or the face before the camera. null: nothing. */
export function useFrameCheck(layout: MeasuredLayout, { isShooting, isWarm }: Pause) {
  const [documentFault, setDocumentFault] = useState<DocumentGuidance | null>('searching')
  const [faceFault, setFaceFault] = useState<FaceGuidance | null>('no-face')
  const facesAt = useRef(-Infinity)

  const onGrid = (grid: LumaGrid, plane: FrameSize) => {
    if (isShooting() || !isWarm()) return
    layout.measure()
    if (layout.last.current) setDocumentFault(judgeDocument(grid, plane, layout.last.current))
  }
  const onFaces = (faces: DetectedFace[]) => {
    const now = steadyNow()
    if (isShooting() || now - facesAt.current < FACE_EVAL_INTERVAL_MS) return
    facesAt.current = now
    layout.measure()
    setFaceFault(judgeFaces(faces, layout.last.current))
  }
  return { documentFault, faceFault, onGrid, onFaces }
}
