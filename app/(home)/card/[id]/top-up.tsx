import { useRouter } from 'expo-router'
import { CardTopUpScreen } from '@/features/cards/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function CardTopUpRoute() {
  const router = useRouter()
  const { id } = useRouteParams()
  return <CardTopUpScreen onBack={useGoBack()} onVerify={() => router.push({ pathname: '/profile/account/kyc', params: { returnTo: `/card/${id}/top-up` } })} />
}
