import { useEffect, useState } from 'react'
import { useLastingFailure } from './lasting-failure'

type Price<T> = Parameters<typeof useLastingFailure<T>>[1] & { dataUpdatedAt: number }

/** A price that has missed two refreshes counts as that of an earlier request: it is shown, not taken, and goes once a refresh has failed. */
export function useFreshPrice<T>(asked: string, { data, error, isPlaceholderData, dataUpdatedAt }: Price<T>, refreshMs: number) {
  const isOld = useHasPassed(dataUpdatedAt + 2 * refreshMs)
  return useLastingFailure(asked, { data, error, isPlaceholderData: isPlaceholderData || (isOld && data !== undefined) })
}

/** Phones stop timers while an app is away, and make up for it at once. */
function useHasPassed(moment: number): boolean {
  const [passed, setPassed] = useState<number>()
  useEffect(() => {
    const timer = setTimeout(() => setPassed(moment), moment - Date.now())
    return () => clearTimeout(timer)
  }, [moment])
  return passed === moment
}
