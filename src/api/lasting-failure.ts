import { useState } from 'react'

type Answer<T> = {
  data: T | undefined
  error: Error | null
  /** `data` answers an earlier request, until the new answer is there. */
  isPlaceholderData: boolean
}

/** Without an answer, the cache forgets why as soon as it asks again. People read on until they get one. */
export function useLastingFailure<T>(asked: string, { data, error, isPlaceholderData }: Answer<T>): Answer<T> {
  const [failure, setFailure] = useState<{ asked: string; error: Error } | null>(null)
  const isAnswered = data !== undefined && !isPlaceholderData
  if (error && failure?.error !== error) setFailure({ asked, error })
  if (isAnswered && !error && failure) setFailure(null)
  const lasting = error ?? (!isAnswered && failure?.asked === asked ? failure.error : null)

  const isUnknown = lasting !== null && !isAnswered
  return { data: isUnknown ? undefined : data, error: lasting, isPlaceholderData: isPlaceholderData && !isUnknown }
}
