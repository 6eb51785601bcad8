import { Text } from '@/ui'
import { DonutLabel, DonutTotal } from '@/ui/donut'
import { typographyStyles } from '@/ui/tokens'
import { formatPortfolioTotal } from './formatters'
import type { PortfolioMoney } from './portfolio-repository'

type PortfolioCenterLabelProps = {
  /** Of the ring. */
  size: number
  /** Absent while nobody knows it. */
  total?: PortfolioMoney
  caption: string
  captionStyle: 'subheadlineMedium' | 'subheadlineRegular'
}

export function PortfolioCenterLabel({ size, total, caption, captionStyle }: PortfolioCenterLabelProps) {
  return (
    <DonutLabel size={size}>
      <DonutTotal>{total && inOneText(total)}</DonutTotal>
      <Text {...typographyStyles[captionStyle]} color="$textSecondary" textAlign="center">
        {caption}
      </Text>
    </DonutLabel>
  )
}

function inOneText({ amount, currency }: PortfolioMoney): string {
  const { prefix, whole, cents, suffix } = formatPortfolioTotal(amount, currency)
  return prefix + whole + cents + suffix
}
