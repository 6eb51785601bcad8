import { useCardAgreementsQuery, useKycStatus } from '@/api'
import { newOrderAddress } from '../issuing/order-address'

const agreementsAddress = () => `/profile/account/kyc-flow/agreements?returnTo=${encodeURIComponent(newOrderAddress())}`

/** Pages in which people do what the issuer still asks for. They come back to order the card. */
export const wayToCard = (missing: 'kyc' | 'agreements'): string =>
  missing === 'kyc' ? `/profile/account/kyc?returnTo=${encodeURIComponent('/open-card')}` : agreementsAddress()

/** What stands between the person and a card. What is not known counts as done: the backend decides. */
export function useCardOffer() {
  const { data: check } = useKycStatus()
  const isApproved = check?.status === 'approved'
  const { data: agreements } = useCardAgreementsQuery(isApproved)
  const verifyFirst = check !== undefined && !isApproved
  return {
    verifyFirst,
    wayOn: (): string => {
      if (verifyFirst) return wayToCard('kyc')
      return agreements?.complete === false ? wayToCard('agreements') : newOrderAddress()
    },
  }
}
