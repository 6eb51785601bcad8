/*
 * Moves money onto a card or back from it, with one screen and one transfer for both directions.
 * The transfer gets its passcode and the consent to pay gas through callbacks.
 */
import { useCardCollateral, useCardsQuery } from '@/api'
import { useDepositFromAfar } from '@/features/deposit'
import { useCardSendRecipients, useCardTransfer } from '@/features/send'
import { CardFundsScreen } from '@/features/send/screens'
import { useGasConsent } from '@/features/swap'
import { useTranslation } from '@/i18n'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'
import { getPasscodeLocally } from '@/session'

const resolvePasscode = () => getPasscodeLocally('send-signing')

export default function CardFundsRoute() {
  const { t } = useTranslation()
  const goBack = useGoBack()
  const { id, flow: direction } = useRouteParams()
  // Only flow=remove withdraws; any other value, or none, adds funds.
  const flow = direction === 'remove' ? 'cardWithdraw' : 'card'
  // Stays undefined while the data loads, so a missing recipient alone is no reason to leave: the
  // page goes back only once cards and collateral have answered.
  const recipient = useCardSendRecipients().find((card) => card.id === id)
  const cards = useCardsQuery().data
  const collateral = useCardCollateral().data
  const { confirmUserPaysGas, modal } = useGasConsent(flow === 'cardWithdraw' ? (amount) => t('send.card.withdrawGasBody', { amount }) : undefined)
  const transfer = useCardTransfer(recipient, flow, resolvePasscode, confirmUserPaysGas)
  // Without any card, nobody asks for the collateral.
  useOnceInFront(cards !== undefined && (cards.length === 0 || collateral !== undefined) && !recipient, goBack)
  return (
    <>
      <CardFundsScreen {...{ recipient, flow, transfer }} onBack={goBack} onDeposit={useDepositFromAfar()} onDone={goBack} />
      {modal}
    </>
  )
}
