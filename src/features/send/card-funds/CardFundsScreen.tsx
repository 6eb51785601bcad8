import { isUnread, useCardCollateral, useCardsQuery } from '@/api'
import type { CardRecipient } from '@/features/recipients'
import { useTranslation } from '@/i18n'
import { formatMoneyAmount, tightenCurrencySymbol } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { AmountFormPlaceholder, AmountPage, SendNoBalance, useSendCurrencies, type SendAmountHeaderProps } from '../amount'
import type { CardFundsFlow, CardTransfer } from '../transfer'
import { AddFunds } from './AddFunds'
import { CardFundsSuccess } from './CardFundsSuccess'
import { RemoveFunds } from './RemoveFunds'
import { currenciesWith, useFundsRun } from './use-funds-run'

type CardFundsScreenProps = {
  /** Absent until it is known. */
  recipient?: CardRecipient
  flow: CardFundsFlow
  transfer: CardTransfer
  onBack: () => void
  /** Whoever has nothing to move needs money first. */
  onDeposit: () => void
  onDone: () => void
}

/** Money from the wallet onto the person's card, or off it. */
export function CardFundsScreen({ recipient, flow, onBack, ...funds }: CardFundsScreenProps) {
  const { t } = useTranslation()
  const header = { title: t(flow === 'card' ? 'cards.addFunds' : 'cards.removeFunds'), subtitle: t('cards.spendingBalance'), onBack }
  if (recipient) return <Funds {...funds} {...{ recipient, flow, header }} />
  return (
    <AmountPage {...header}>
      <CardPlaceholder />
    </AmountPage>
  )
}

function CardPlaceholder() {
  const [cards, collateral] = [useCardsQuery(), useCardCollateral()]
  return <AmountFormPlaceholder isCardUnread={isUnread(cards) || isUnread(collateral)} />
}

type FundsProps = Required<Omit<CardFundsScreenProps, 'onBack'>> & { header: SendAmountHeaderProps }

function Funds({ recipient, flow, transfer, header, onDeposit, onDone }: FundsProps) {
  const run = useFundsRun(transfer)
  const held = useSendCurrencies(recipient, flow)
  const { code, usdToDisplay } = useDisplayCurrency()
  if (run.end) {
    // The card does not have what was typed, but what the exchange has brought.
    const added = transfer.added && tightenCurrencySymbol(formatMoneyAmount(usdToDisplay(transfer.added), code))
    return <CardFundsSuccess {...run.end} {...(added && { amountLabel: added })} news={transfer.news} flow={flow} onOkay={onDone} />
  }

  const currencies = held && currenciesWith(run.sent, held)
  if (currencies?.length === 0) return <SendNoBalance {...header} onDeposit={onDeposit} />
  const Form = flow === 'card' ? AddFunds : RemoveFunds
  return <AmountPage {...header}>{currencies ? <Form {...{ recipient, currencies, run, transfer }} /> : <AmountFormPlaceholder />}</AmountPage>
}
