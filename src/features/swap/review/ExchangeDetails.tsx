import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SwapQuote, TokenOption } from '@/api'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { useTranslation } from '@/i18n'
import { amountSeparators } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { DetailsStatRow, Skeleton, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { NetworkFeeInfoButton } from '../network-fee'
import { formatSwapAmount, formatSwapGiveAmount, formatSwapRateLabel, type SwapQuoteSnapshot } from '../session'

/** `result` is missing until there is a price for this very exchange. */
export type ReviewedExchange = Omit<SwapQuoteSnapshot, 'result'> & { result?: SwapQuote }

export function ExchangeDetails({ exchange, acceptedSol }: { exchange: ReviewedExchange; acceptedSol: string | null }) {
  const { t } = useTranslation()
  const marks = amountSeparators(useMainCurrencyCode())
  const { from, to, request, result } = exchange
  const received = result && formatSwapAmount(result.toAmountMin, to, true)
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <SwapReviewPairIcon from={from} to={to} />
        <View style={styles.sums}>
          {received ? (
            <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" {...ONE_LINE}>
              {`+${received}`}
            </Text>
          ) : (
            <Unknown height={typographyStyles.bodyEmphasized.lineHeight} />
          )}
          <Text {...typographyStyles.footnoteMedium} color="$textTertiary" {...ONE_LINE}>
            {`-${formatSwapAmount(request.amount, from, true)}`}
          </Text>
        </View>
      </View>
      <View style={styles.divider} />
      <AmountRow label={t('swap.youGive')} value={formatSwapGiveAmount(request.amount, from, marks)} asset={from} />
      <StatRow label={t('swap.rate')} value={result && formatSwapRateLabel({ ...exchange, result })} />
      <AmountRow label={t('swap.youGet')} value={received} asset={to} />
      <AmountRow label={t('swap.fee')} value={result && formatSwapGiveAmount(result.fees.totalToken, from, marks)} asset={from} />
      {acceptedSol && (
        <StatRow
          label={t('send.paymentDetails.networkFee')}
          value={acceptedSol}
          trailing={<NetworkFeeInfoButton body={t('swap.networkFeeInfo.body', { amount: acceptedSol })} />}
        />
      )}
    </View>
  )
}

export const SwapReviewPairIcon = ({ from, to }: Record<'from' | 'to', TokenOption>) => (
  <View style={styles.pair}>
    <AssetHoldingIcon holding={from} size={PAIR_ICON_SIZE} />
    <View style={styles.front}>
      <AssetHoldingIcon holding={to} size={PAIR_ICON_SIZE} />
    </View>
  </View>
)

type RowProps = { label: string; value?: string; trailing?: ReactNode }

const AmountRow = ({ asset, ...row }: RowProps & { asset: TokenOption }) => <StatRow {...row} trailing={<AssetHoldingIcon holding={asset} size={16} />} />

const StatRow = ({ label, value = '', trailing }: RowProps) => (
  <DetailsStatRow
    label={label}
    value={value}
    trailing={
      <>
        {!value && <Unknown height={typographyStyles.subheadlineMedium.lineHeight} />}
        {trailing}
      </>
    }
  />
)

/** As high as the line that will stand there. */
const Unknown = ({ height }: { height: number }) => (
  <View style={{ height, justifyContent: 'center' }}>
    <Skeleton width={96} height={12} />
  </View>
)

/** Half a number would be another number, so texts become smaller before they are cut. */
const ONE_LINE = { numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.6 }
const PAIR_ICON_SIZE = 28

const styles = StyleSheet.create({
  card: { padding: 4, borderRadius: 24, backgroundColor: colors.surface.secondary },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  sums: { flex: 1, minWidth: 0 },
  pair: { width: 40, height: 40, flexShrink: 0 },
  front: { position: 'absolute', right: 0, bottom: 0 },
  divider: { height: StyleSheet.hairlineWidth, marginHorizontal: 12, marginVertical: 4, backgroundColor: colors.border10 },
})
