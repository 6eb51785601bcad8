import { useRouter } from 'expo-router'
import { useCardCollateral } from '@/api'
import { CardTopUpScreen } from '@/features/cards/screens'
import { addFundsAddress, useCardSendRecipients } from '@/features/send'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'
import { useLatch } from '@/ui/hooks'

export default function CardTopUpRoute() {
  const router = useRouter()
  const { id = '', flow } = useRouteParams()
  const { data: collateral } = useCardCollateral()
  const recipients = useCardSendRecipients()
  // Whoever came to add funds, or has waited here, has money in the app. Only a link asks for the address.
  const wantsFunds = useLatch(flow === 'add' || (collateral !== undefined && !collateral.depositAddress))
  const isLeaving = wantsFunds && recipients.some((card) => card.id === id)
  useOnceInFront(isLeaving, () => router.replace(addFundsAddress(id, recipients)))
  return (
    <CardTopUpScreen
      isLeaving={isLeaving}
      onBack={useGoBack()}
      onVerify={() => router.push({ pathname: '/profile/account/kyc', params: { returnTo: `/card/${id}/top-up?flow=add` } })}
    />
  )
}
