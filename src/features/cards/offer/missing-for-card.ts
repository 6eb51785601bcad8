import { KYC_STATUS_QUERY_KEY, useCardAgreementsQuery, useKycStatus } from '@/api'
import { newOrderAddress } from '../issuing/order-address'
import { useReadInFront } from '../read-in-front'

/** What the issuer still asks for. */
export type MissingForCard = 'kyc' | 'agreements'

/** The page where people see to it. It leads back to the offer or, after the agreements, on to the card. */
export const wayToCard = (missing: MissingForCard): string =>
  missing === 'kyc'
    ? `/profile/account/kyc?returnTo=${encodeURIComponent('/open-card')}`
    : `/profile/account/kyc-flow/agreements?returnTo=${encodeURIComponent(newOrderAddress())}`

/** undefined while the check is first read. What could not be read counts as done: the backend decides. */
export function useMissingForCard(): MissingForCard | null | undefined {
  const { data: check, isFetched } = useKycStatus()
  useReadInFront(KYC_STATUS_QUERY_KEY)
  const isApproved = check?.status === 'approved'
  const { data: agreements } = useCardAgreementsQuery(isApproved)
  if (!isFetched) return undefined
  if (check && !isApproved) return 'kyc'
  return agreements?.complete === false ? 'agreements' : null
}
