import { useRouter } from 'expo-router'
import { newOrderAddress } from '@/features/cards'
import { CardOfferScreen, useMissingForCard, wayToCard } from '@/features/cards/screens'
import { useGoBack } from '@/navigation'

export default function OpenCardRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const missing = useMissingForCard()
  return (
    <CardOfferScreen
      verifyFirst={missing === undefined ? undefined : missing === 'kyc'}
      onBack={goBack}
      // An order takes the place of its offer, so that Back from the pages that follow finds neither.
      onContinue={() => (missing ? router.push(wayToCard(missing)) : router.replace(newOrderAddress()))}
    />
  )
}
