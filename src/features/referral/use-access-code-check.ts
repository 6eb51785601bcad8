import { useQuery } from '@tanstack/react-query'
import { validateReferralCode } from '@/api'
import { useDebouncedValue } from '@/ui/hooks'
import { isReferralCodeAskable, normalizeReferralCode } from './access-code'

/** "unavailable": the check itself has failed, which says nothing about the code. */
export type ReferralCodeCheckStatus = 'idle' | 'checking' | 'unavailable' | 'valid' | 'invalid'

const TYPING_PAUSE_MS = 400

export const referralCodeCheckQueryKey = (code: string) => ['referral', 'code-check', code]

/** What the referral service thinks of a code while it is typed. Applying it decides. */
export function useReferralCodeCheck(code: string): ReferralCodeCheckStatus {
  const typed = normalizeReferralCode(code)
  const settled = useDebouncedValue(typed, TYPING_PAUSE_MS)
  const { data, isFetching, isError } = useQuery({
    queryKey: referralCodeCheckQueryKey(settled),
    queryFn: () => validateReferralCode(settled),
    enabled: settled === typed && isReferralCodeAskable(typed),
    retry: false,
  })

  if (!isReferralCodeAskable(typed)) return 'idle'
  if (settled !== typed || isFetching) return 'checking'
  if (isError) return 'unavailable'
  if (!data) return 'checking'
  return data.valid ? 'valid' : 'invalid'
}
