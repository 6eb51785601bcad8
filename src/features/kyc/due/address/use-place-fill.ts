/*
 * Asks for permission and then for a rough position, once after mounting, and passes it on as text
 * with two decimals. A refusal, an error and a read longer than `KYC_READ_TAKES_MS` all give
 * false.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { lostAfter } from '@/platform/http'
import { findRoughPlace, mayLocate } from '@/platform/location'
import { logWarning } from '@/platform/log'
import { withoutAutoLock } from '@/session'
import { KYC_READ_TAKES_MS } from '../../rhythm'

type Place = { latitude: string; longitude: string }

/** Asks once where the person is. Gives whether the phone has told it, and null until it answers. */
export function usePlaceFill(onFound: (place: Place) => void): boolean | null {
  const [isFound, setFound] = useState<boolean | null>(null)
  // Calls the newest `onFound` without making it a dependency, which would ask again at each
  // render.
  const tell = useEffectEvent(onFound)
  useEffect(() => {
    let isGone = false
    const fill = async () => {
      try {
        if (!(await withoutAutoLock(mayLocate)) || isGone) return false
        const { latitude, longitude } = await lostAfter(KYC_READ_TAKES_MS, findRoughPlace())
        if (!isGone) tell({ latitude: latitude.toFixed(2), longitude: longitude.toFixed(2) })
        return true
      } catch (error) {
        logWarning('[kyc] no location', error)
        return false
      }
    }
    // `fill` catches its own errors, so no rejection is left over here.
    void fill().then((isFound) => isGone || setFound(isFound))
    return () => void (isGone = true)
  }, [])
  return isFound
}
