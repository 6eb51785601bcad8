import { useMutation } from '@tanstack/react-query'
import { acceptReferralTerms, type ReferralMe } from '@/api'
import { readAgain } from '@/api/query-client'
import { REFERRAL_ME_QUERY_KEY } from './use-referral-summary'

/** Takes the version as the record gave it. Ends once the record has been read again, so that whoever goes on finds the terms accepted. */
export const useAcceptReferralTerms = () =>
  useMutation({
    mutationFn: (version: ReferralMe['termsVersion']) => acceptReferralTerms(version),
    onSuccess: () => readAgain(REFERRAL_ME_QUERY_KEY),
  })
