/*
 * Lists both sides of an exchange with its rate and fee. The entry supplies the raw amount and
 * fee, the row the prepared tokens and second amount, and every line after the sold side drops out
 * when its data is missing.
 */
import type { TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { div, formatTokenBalance, isPositive } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { DetailsStatGroup, DetailsStatRow } from '@/ui'
import { boughtLeg, formatSwapLeg } from '../amounts'
import type { TransactionRowModel } from '../row-model'
import { AssetStat } from './AssetStat'

export function SwapDetails({ entry: { amount, metadata }, row }: { entry: TransactionHistoryItem; row: TransactionRowModel }) {
  const { t } = useTranslation()
  const main = useMainCurrencyCode()
  const { currency, amountDisplay, secondaryAmount } = row
  const [sold, bought] = row.tokens
  const received = boughtLeg(row, main)
  // Units bought for one unit sold: 2 USD for 0.5 SOL give 0.25, told as "1 USD = 0.25 SOL".
  // Requiring a positive `amount` also keeps zero out of the divisor.
  const rate = bought && isPositive(amount) && isPositive(secondaryAmount) && formatTokenBalance(div(secondaryAmount, amount), main)
  // A fee of "0" is a non-empty string, so it still gets its line.
  return (
    <DetailsStatGroup>
      <DetailsStatRow label={t('swap.youGive')} value="" trailing={<AssetStat token={sold}>{formatSwapLeg(amount, currency, amountDisplay, main)}</AssetStat>} />
      {received ? <DetailsStatRow label={t('swap.youGet')} value="" trailing={<AssetStat token={bought}>{received}</AssetStat>} /> : null}
      {rate ? <DetailsStatRow label={t('swap.rate')} value={`1 ${currency} = ${rate} ${bought.currency}`} /> : null}
      {metadata?.fee ? <DetailsStatRow label={t('swap.fee')} value={formatSwapLeg(metadata.fee, currency, amountDisplay, main)} /> : null}
    </DetailsStatGroup>
  )
}
