import { useRouter } from 'expo-router'
import { useCardCollateral } from '@/api'
import { CardSettingsScreen } from '@/features/cards/screens'
import { useCardSendRecipients } from '@/features/send'
import { formatMoneyAmount } from '@/money'
import { reachesCent, useDisplayCurrency } from '@/money/main-currency'
import { useGoBack, useLeaveFlow, useRouteParams } from '@/navigation'

export default function CardSettingsRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const { code, usdToDisplay } = useDisplayCurrency()
  const { id: cardId = '' } = useRouteParams()
  const [card, another] = useCardSendRecipients()
  const { data: collateral } = useCardCollateral()
  const money = usdToDisplay(card?.collateralBalance)
  const open = (page: string) => () => router.push(`/card/${cardId}/${page}`)
  return (
    <CardSettingsScreen
      cardId={cardId}
      canClose={collateral !== undefined}
      lastMoney={!another && reachesCent(money) ? formatMoneyAmount(money, code) : undefined}
      onBack={goBack}
      onSpendingLimit={open('spending-limit')}
      onChangePin={open('change-pin')}
      onStatement={open('statement')}
      onRemoveFunds={open('funds?flow=remove')}
      onCardClosed={() => void leaveFlow('/')}
    />
  )
}
