import { CardOffer } from './CardOffer'
import { useCardOffer } from './use-card-offer'

type CardOfferScreenProps = {
  onBack: () => void
  onContinue: () => void
  /** The person has yet to pass the issuer's check; undefined while nobody knows. */
  verifyFirst: boolean | undefined
}

export const CardOfferScreen = ({ verifyFirst, ...actions }: CardOfferScreenProps) => (
  <CardOffer offer={useCardOffer(verifyFirst)} benefits={verifyFirst ? 'verify' : 'spend'} {...actions} />
)
