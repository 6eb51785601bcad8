/*
 * Shows a balance as one line of large text with smaller, paler cents, or a skeleton while it
 * loads. The outer component picks between the two; the inner one reads the main currency and
 * splits the amount into the parts it draws.
 */
import { useMemo } from 'react'
import { View } from 'react-native'
import { formatBalanceParts, type MoneyInput } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { Skeleton } from './Skeleton'
import { Text } from './Text'
import { typographyStyles } from './tokens/text-styles'

const FIGURE = typographyStyles.xlTitleEmphasized
const CENTS = typographyStyles.title1Emphasized

type BalanceAmountProps = {
  /** Already in the currency to show. */
  amount: MoneyInput
  currency: string
  isLoading?: boolean
}

/** As high while it loads as with its figure. */
export function BalanceAmount({ amount, currency, isLoading = false }: BalanceAmountProps) {
  if (isLoading) {
    return (
      <View style={{ height: FIGURE.lineHeight, justifyContent: 'center' }}>
        <Skeleton width={180} height={44} radius={12} />
      </View>
    )
  }
  // A component of its own, because its hooks could not stand after the early return above.
  return <Figure amount={amount} currency={currency} />
}

function Figure({ amount, currency }: { amount: MoneyInput; currency: string }) {
  const main = useMainCurrencyCode()
  // Formats again only when one of the three changes; an amount built anew on each render would
  // defeat this.
  const { prefix, whole, cents, suffix } = useMemo(() => formatBalanceParts(amount, currency, main), [amount, currency, main])
  return (
    <Text {...FIGURE} color="$textPrimary" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
      {prefix}
      {whole}
      <Text color="$textTertiary" fontSize={CENTS.fontSize} lineHeight={CENTS.lineHeight}>
        {cents}
      </Text>
      {suffix}
    </Text>
  )
}
