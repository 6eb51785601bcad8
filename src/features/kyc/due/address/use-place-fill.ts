import { useEffect, useEffectEvent } from 'react'
import { findRoughPlace, mayLocate } from '@/platform/location'
import { logWarning } from '@/platform/log'
import { withoutAutoLock } from '@/session'

type Place = { latitude: string; longitude: string }

/** Asks once where the person is. Who does not say it types it, and hears nothing more about it. */
export function usePlaceFill(onFound: (place: Place) => void): void {
  const tell = useEffectEvent(onFound)
  useEffect(() => {
    let isGone = false
    const fill = async () => {
      if (!(await withoutAutoLock(mayLocate)) || isGone) return
      const { latitude, longitude } = await findRoughPlace()
      if (!isGone) tell({ latitude: latitude.toFixed(2), longitude: longitude.toFixed(2) })
    }
    fill().catch((error) => logWarning('[kyc] no location', error))
    return () => void (isGone = true)
  }, [])
}
