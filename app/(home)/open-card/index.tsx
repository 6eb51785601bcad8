import { useRouter } from 'expo-router'
import { useCardOffer } from '@/features/cards'
import { CardOfferScreen } from '@/features/cards/screens'
import { useGoBack } from '@/navigation'

export default function OpenCardRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { verifyFirst, wayOn } = useCardOffer()
  return <CardOfferScreen verifyFirst={verifyFirst} onBack={goBack} onContinue={() => router.push(wayOn())} />
}
