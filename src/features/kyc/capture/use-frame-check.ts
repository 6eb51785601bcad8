/*
 * Turns the grids and faces that the camera reports into advice for the user and a flag for
 * readiness. The callbacks for both ask for a new measurement of the layout without waiting for
 * it, judge by the last one known and store the fault, from which the text is chosen on render.
 * While a photo is being taken they leave the state as it is.
 */
import { useRef, useState } from 'react'
import { useTranslation } from '@/i18n'
import type { DetectedFace } from '@/platform/CaptureCamera'
import type { FrameSize } from '@/platform/frame-reading'
import { logWarning } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import type { DocumentGuidance } from './document-check'
import type { FaceGuidance } from './face-check'
import type { CaptureShape } from './frame-shapes'
import { judgeDocument, judgeFaces } from './judgement'
import type { LumaGrid } from './luma-grid'
import type { MeasuredLayout } from './use-layout'
import type { Shots } from './use-shots'

const FACE_EVAL_INTERVAL_MS = 200

/** Judges what the camera sees, and says what to change. It only advises: photos are taken without it, too. */
export function useFrameCheck(shape: CaptureShape, hint: string, layout: MeasuredLayout, { isShooting, isWarm }: Shots) {
  const { t } = useTranslation()
  const [documentFault, setDocumentFault] = useState<DocumentGuidance | null>('searching')
  const [faceFault, setFaceFault] = useState<FaceGuidance | null>('no-face')
  const [isBlind, setBlind] = useState(false)
  // Lets the first faces through at once, whatever the clock says.
  const facesAt = useRef(-Infinity)

  const documents = {
    onRead: (grid: LumaGrid, plane: FrameSize) => {
      if (isShooting() || !isWarm()) return
      void layout.measure()
      // Until a layout is known, the fault stays at 'searching'.
      if (layout.last.current) setDocumentFault(judgeDocument(grid, plane, layout.last.current))
    },
    onUnreadable: (message: string) => {
      // Once the flag has been rendered, further failures are not logged. Nothing sets it back, so
      // the plain hint stays.
      if (!isBlind) logWarning('[kyc] document auto-detect unavailable', message)
      setBlind(true)
    },
  }
  const onFaces = (faces: DetectedFace[]) => {
    const now = steadyNow()
    if (isShooting() || now - facesAt.current < FACE_EVAL_INTERVAL_MS) return
    facesAt.current = now
    void layout.measure()
    setFaceFault(judgeFaces(faces, layout.last.current))
  }

  if (shape === 'face') return { documents, onFaces, isReady: !faceFault, advice: t(`kyc.face.guidance.${faceFault ?? 'hold'}`) }
  const advice = isBlind || documentFault === 'searching' ? hint : t(`kyc.document.guidance.${documentFault ?? 'hold'}`)
  return { documents, onFaces, isReady: !isBlind && !documentFault, advice }
}
