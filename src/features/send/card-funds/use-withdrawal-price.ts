import type { TokenOption } from '@/api'
import { useTranslation } from '@/i18n'
import { useDisplayCurrency } from '@/money/main-currency'
import { priceOfExchange, useSendSwapQuote, type SendPrice, type WantedPrice } from '../amount'
import { buildCardWithdrawSwapDto } from '../requests'
import { resolveAmountToSend } from '../session'

/** The dollars are still on the card, so that often nobody can tell the price before they have come. */
export function useWithdrawalPrice({ currency, amount, entryMode }: Omit<WantedPrice, 'recipient'>, received: TokenOption | undefined): SendPrice {
  const { t } = useTranslation()
  const display = useDisplayCurrency()
  const request = received && buildCardWithdrawSwapDto(resolveAmountToSend(amount, currency, entryMode, display), received.token)
  return priceOfExchange(useSendSwapQuote(request, true, received?.usdPrice), request !== undefined, t)
}
