import { useRef, useState } from 'react'
import { readDueKycStatus, type DueKycStatus } from '@/api'
import { useBackRules, useOnceInFront } from '@/navigation'
import { lostAfter } from '@/platform/http'
import { KYC_READ_TAKES_MS } from '../../rhythm'

type Ending = 'back' | 'status'

/** Nothing has reached the provider, or not enough. */
const isLeftToPerson = ({ status }: DueKycStatus): boolean => status === 'not_started' || status === 'resubmission_required'

/**
 * The provider's page tells nothing. Whoever leaves it, by the cross or the phone's Back, learns how the check stands
 * once something has been handed in there.
 */
export function useLeavePage(isOpen: boolean, ends: Record<Ending, () => void>) {
  const [isLeaving, setLeaving] = useState(false)
  const [ending, setEnding] = useState<Ending | null>(null)
  // The end itself is a step back, which comes before the next drawing.
  const now = useRef({ isLeaving: false, hasEnded: false })
  useOnceInFront(ending !== null, () => ending && ends[ending]())

  const leave = async () => {
    if (now.current.isLeaving) return
    now.current.isLeaving = true
    setLeaving(true)
    const status = await lostAfter(KYC_READ_TAKES_MS, readDueKycStatus()).catch(() => null)
    now.current.hasEnded = true
    setEnding(status && !isLeftToPerson(status) ? 'status' : 'back')
  }
  useBackRules(() => {
    if (!isOpen || now.current.hasEnded) return false
    void leave()
    return true
  }, !isOpen)
  return { isLeaving, leave: () => void leave() }
}
