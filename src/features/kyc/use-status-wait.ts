import { useFocusEffect } from 'expo-router'
import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { USER_ME_QUERY_KEY } from '@/api'
import { currentAppState, onAppStateChange } from '@/platform/app-state'
import { renewed } from './renewed'
import { KYC_STATUS_POLL_MS } from './rhythm'

type StatusWait<Status extends object> = {
  read: () => Promise<Status>
  /** Where the cache keeps the status, which is read anew before the wait ends. */
  queryKey: readonly string[]
  /** Asked when the page comes to the front. What it gives says which answer ends the wait. */
  begin: () => (status: Status) => boolean
  onSettled: (status: Status) => void
}

/**
 * Reads a status again and again while the page is in front, and ends once for each time that it comes there. Gives how
 * many answers have come. A read that fails says nothing: the next one will tell.
 */
export function useStatusWait<Status extends object>(wait: StatusWait<Status>): number {
  const [answers, setAnswers] = useState(0)
  const latest = useRef(wait)
  useLayoutEffect(() => {
    latest.current = wait
  })

  useFocusEffect(
    useCallback(() => {
      const endsWith = latest.current.begin()
      let hasLeft = false
      let hasEnded = false
      let isOverdue = false

      const look = async () => {
        const status = await latest.current.read().catch(() => null)
        if (hasLeft || !status) return
        setAnswers((count) => count + 1)
        if (hasEnded || !endsWith(status)) return
        hasEnded = true
        clearInterval(timer)
        await renewed(latest.current.queryKey, USER_ME_QUERY_KEY)
        if (!hasLeft) latest.current.onSettled(status)
      }

      const timer = setInterval(() => {
        if (currentAppState() === 'background') isOverdue = true
        else void look()
      }, KYC_STATUS_POLL_MS)
      const stopListening = onAppStateChange((state) => {
        if (!isOverdue || state !== 'active' || hasEnded) return
        isOverdue = false
        void look()
      })
      void look()

      return () => {
        hasLeft = true
        clearInterval(timer)
        stopListening()
      }
    }, []),
  )
  return answers
}
