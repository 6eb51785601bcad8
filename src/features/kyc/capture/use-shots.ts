/*
 * Takes a photo on request and hands the finished file to the caller. A press counts only with a
 * camera, after the warm-up and while no other shot runs. It measures the frame, takes the
 * picture, cuts it by that layout and reports the file, while a failure on the way is logged.
 */
import { useEffect, useRef, useState } from 'react'
import type { CaptureCameraControls } from '@/platform/CaptureCamera'
import { endsWithin } from '@/platform/ends-within'
import { logWarning } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import type { CapturedFile } from './captured-file'
import { processCapturedPhoto, uprightDegrees } from './photo'
import type { MeasuredLayout } from './use-layout'

const CAPTURE_WARMUP_MS = 600
/** Without the answer, the last one serves. */
const MEASURED_WITHIN_MS = 1000

/** The shutter. Right after the page has opened it does nothing, and neither does a second press. */
export function useShots(layout: MeasuredLayout, onTaken: (file: CapturedFile) => void) {
  const camera = useRef<CaptureCameraControls>(null)
  // Infinity keeps the shutter shut until the effect has set the real time.
  const readyAt = useRef(Infinity)
  const [isBusy, setBusy] = useState(false)
  const busy = useRef(false)

  useEffect(() => {
    readyAt.current = steadyNow() + CAPTURE_WARMUP_MS
  }, [])

  const isWarm = () => steadyNow() >= readyAt.current
  const keepBusy = (now: boolean) => {
    // The ref stops a second press at once, while the state only shows after a render.
    busy.current = now
    setBusy(now)
  }

  const take = async () => {
    if (!camera.current || busy.current || !isWarm()) return
    keepBusy(true)
    const measured = layout.measure()
    try {
      const shot = await camera.current.takePhoto()
      try {
        await endsWithin(MEASURED_WITHIN_MS, measured)
        const { hole: cutout, root: preview } = layout.last.current ?? {}
        const uri = await processCapturedPhoto({ image: shot.image, cutout, preview, rotate: uprightDegrees(shot.heldAs), bakeOrientation: shot.isTurnedByFlag })
        onTaken({ uri, mimeType: 'image/jpeg' })
      } finally {
        // Only after the processing, which works on `shot.image`, and after a failure as well.
        shot.release()
      }
    } catch (error) {
      logWarning('[kyc] no photo taken', error)
    } finally {
      keepBusy(false)
    }
  }
  return { camera, isBusy, isShooting: () => busy.current, isWarm, take: () => void take() }
}

export type Shots = ReturnType<typeof useShots>
