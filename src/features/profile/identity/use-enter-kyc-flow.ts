import { useEffect, useRef } from 'react'

/** Steps aside for the check, once for each visit: whoever comes back to the page is not sent there again. */
export function useEnterKycFlow(active: boolean, enter: () => void): void {
  const hasEntered = useRef(false)
  useEffect(() => {
    if (!active || hasEntered.current) return
    hasEntered.current = true
    enter()
  }, [active, enter])
}

/** Whether a check stands so that there is something to see, and nothing to do. */
export const hasKycStatusScreen = (status: string, terminal = true): boolean =>
  ['approved', 'pending', 'sharing_not_possible'].includes(status) || (status === 'rejected' && terminal)
