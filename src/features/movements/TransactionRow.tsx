/*
 * Draws one movement of the list: icon, title over subtitle, and the amounts at the right end. The
 * frame is the same whether or not the row can be pressed. The amounts column takes the main
 * currency from a hook, picks sign, colour and line-through from the row's fields, and leaves the
 * number formatting to the money helpers. A second, smaller amount appears only when the row has
 * one.
 */
import { View, type ViewStyle } from 'react-native'
import { formatFiatAmount, formatSignedTokenAmount, type MainCurrencyCode } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { TapArea, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { boughtLeg, formatTransactionAmount } from './amounts'
import { TransactionIcon } from './icons'
import type { TransactionRowModel } from './row-model'

export const TRANSACTION_ROW_HEIGHT = 64

/**
 * Shared with the loading skeleton, so that rows do not jump when the real ones replace it. The
 * height is fixed, which is why the texts in a row are held to one line.
 */
export const transactionRowLayout = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  height: TRANSACTION_ROW_HEIGHT,
  paddingHorizontal: 12,
  borderRadius: 20,
} satisfies ViewStyle

export function TransactionRow({ transaction, onPress }: { transaction: TransactionRowModel; onPress?: () => void }) {
  const { titlePrefix, title, subtitle, hideAmount } = transaction
  const row = (
    <>
      <TransactionIcon transaction={transaction} />
      <View style={{ flex: 1, minWidth: 0 }}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
          {titlePrefix ? (
            <Text {...typographyStyles.subheadlineEmphasized} color="$textSecondary">
              {titlePrefix}
            </Text>
          ) : null}
          {title}
        </Text>
        <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
          {subtitle}
        </Text>
      </View>
      {hideAmount ? null : <Amounts row={transaction} />}
    </>
  )
  // Without a handler the row is a plain view, so it gives no press feedback for a press that
  // would do nothing.
  if (!onPress) return <View style={transactionRowLayout}>{row}</View>
  return (
    <TapArea feedback="fill" onPress={onPress} style={transactionRowLayout}>
      {row}
    </TapArea>
  )
}

function Amounts({ row }: { row: TransactionRowModel }) {
  const main = useMainCurrencyCode()
  const { kind, isPositive, spendingBalanceMove, status } = row
  // These two kinds show incoming money by the green colour alone. Other incoming kinds ask for a
  // sign too: 25 dollars received reads "$25", the same from a swap "+$25".
  const isPlainlyIncoming = isPositive && (kind === 'receive' || kind === 'payment')
  const second = secondAmount(row, main)
  return (
    <View style={{ alignItems: 'flex-end', flexShrink: 0, maxWidth: '55%' }}>
      <Text
        {...typographyStyles.subheadlineEmphasized}
        color={isPositive && !spendingBalanceMove ? '$accentGreen' : '$textPrimary'}
        textDecorationLine={status === 'failed' ? 'line-through' : 'none'}
        numberOfLines={1}
      >
        {formatTransactionAmount(row, { signed: !spendingBalanceMove && !isPlainlyIncoming }, main)}
      </Text>
      {second ? (
        <Text {...typographyStyles.footnoteRegular} color="$textTertiary" numberOfLines={1}>
          {second}
        </Text>
      ) : null}
    </View>
  )
}

function secondAmount(row: TransactionRowModel, main: MainCurrencyCode): string | null {
  // An exchange comes first, because its second amount is the other leg and carries a plus. Any
  // other row falls through to the same money in its other form.
  const bought = boughtLeg(row, main)
  if (bought) return `+${bought}`
  const { amountDisplay, secondaryAmount, secondaryCurrency } = row
  if (!secondaryAmount || !secondaryCurrency) return null
  // The second line is the opposite of the first: under a fiat amount stand the tokens, under a
  // token amount the fiat value. So "-$25" has "0.5 SOL" below it, without a sign.
  const format = amountDisplay === 'fiat' ? formatSignedTokenAmount : formatFiatAmount
  return format(secondaryAmount, secondaryCurrency, { signed: false }, main)
}
