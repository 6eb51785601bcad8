import { useCallback, useState } from 'react'
import { translate } from '@/i18n'
import { describeKycError } from './error-text'

/** What a step of a check does when Continue is pressed: the work, then the way on. A failure keeps the step and says why. */
export function useKycStep() {
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState<string | null>(null)
  const submit = useCallback(async (work: () => Promise<unknown>, then: () => void) => {
    setLoading(true)
    try {
      await work()
      then()
    } catch (failure) {
      setError(describeKycError(failure, translate('kyc.common.submitError')))
    } finally {
      setLoading(false)
    }
  }, [])
  return { loading, error, tell: setError, dismissError: useCallback(() => setError(null), []), submit }
}
