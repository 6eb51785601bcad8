import { useLocalSearchParams, useRouter } from 'expo-router'
import { CardTopUpScreen } from '@/features/cards/screens'
import { normalizeRouteParam, useGoBack } from '@/navigation'

export default function CardTopUpRoute() {
  const router = useRouter()
  const id = normalizeRouteParam(useLocalSearchParams().id)
  return <CardTopUpScreen onBack={useGoBack()} onVerify={() => router.push({ pathname: '/profile/account/kyc', params: { returnTo: `/card/${id}/top-up` } })} />
}
