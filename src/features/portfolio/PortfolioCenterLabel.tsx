import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import type { MainCurrencyCode } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { Text } from '@/ui'
import { DonutLabel, DonutTotal, ringIn } from '@/ui/donut'
import { typographyStyles } from '@/ui/tokens'
import { formatPortfolioTotal } from './formatters'
import type { PortfolioMoney } from './portfolio-repository'
import type { MissingMoney } from './use-whole-money'

type PortfolioCenterLabelProps = {
  /** Of the ring. */
  size: number
  /** Absent while nobody knows it. */
  total?: PortfolioMoney
  /** Named in place of the caption. */
  missing?: MissingMoney
  caption: string
  captionStyle: 'subheadlineMedium' | 'subheadlineRegular'
}

/** Keeps the room of an amount. */
const NO_AMOUNT = '\u00a0'

export function PortfolioCenterLabel({ size, total, missing, caption, captionStyle }: PortfolioCenterLabelProps) {
  const { t } = useTranslation()
  const main = useMainCurrencyCode()
  const textStyle = typographyStyles[captionStyle]
  return (
    <DonutLabel size={size}>
      <DonutTotal>{total && inOneText(total, main)}</DonutTotal>
      {/* Further lines hang below, and leave the total where it is. */}
      <View style={{ width: ringIn(size).labelWidth, height: textStyle.lineHeight }}>
        <View style={{ position: 'absolute', top: 0, left: 0, right: 0 }}>
          <Text {...textStyle} color="$textSecondary" textAlign="center">
            {missing ? t(`portfolio.missing.${missing}`) : caption}
          </Text>
        </View>
      </View>
    </DonutLabel>
  )
}

function inOneText({ amount, currency }: PortfolioMoney, main: MainCurrencyCode): string | undefined {
  if (amount === null) return undefined
  if (amount === undefined) return NO_AMOUNT
  const { prefix, whole, cents, suffix } = formatPortfolioTotal(amount, currency, main)
  return prefix + whole + cents + suffix
}
