import { useEffect, useRef, useState } from 'react'
import { useBackRules } from '@/navigation/use-back-rules'
import { deleteCachedFile, deleteTakenFiles } from '@/platform/cached-files'
import { logWarning } from '@/platform/log'
import { useIsThere } from '@/ui/hooks'

export type CapturedFile = {
  uri: string
  mimeType: string
  /** Of a PDF only. */
  name?: string
  /** In bytes. */
  size?: number
}

export const PDF = 'application/pdf'

/** Papers and faces don't stay on the device. */
function tidy(discard: () => void): void {
  try {
    discard()
  } catch (error) {
    logWarning('[kyc] a captured file was left behind', error)
  }
}

export const discardCapture = (uri: string): void => tidy(() => deleteCachedFile(uri))

/** Of an earlier launch, which has ended in the middle of a check. */
export const discardLeftCaptures = (): void => tidy(deleteTakenFiles)

/** The file that waits for the person's yes. One that gets none is deleted, and so is one that comes too late. */
export function useCapturedFile(onCapture: (uri: string, mimeType: string) => void) {
  const [file, setFile] = useState<CapturedFile | null>(null)
  const current = useRef<CapturedFile | null>(null)
  const isThere = useIsThere()

  const keep = (next: CapturedFile | null) => {
    current.current = next
    setFile(next)
  }
  const drop = () => {
    if (current.current) discardCapture(current.current.uri)
    current.current = null
  }

  useEffect(() => drop, [])

  const retake = () => {
    drop()
    keep(null)
  }
  useBackRules(() => {
    if (file) retake()
    return file !== null
  }, !file)

  return {
    file,
    review: (next: CapturedFile) => {
      drop()
      if (isThere.current) keep(next)
      else discardCapture(next.uri)
    },
    retake,
    use: () => {
      const chosen = current.current
      if (!chosen) return
      keep(null)
      onCapture(chosen.uri, chosen.mimeType)
    },
  }
}
