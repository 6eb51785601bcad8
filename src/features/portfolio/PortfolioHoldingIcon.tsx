import { AssetHoldingIcon } from '@/features/movements/icons'
import { CommoditiesIcon } from '@/icons/portfolio'
import { Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import type { PortfolioHolding } from './holdings'

type PortfolioHoldingIconProps = {
  holding: Pick<PortfolioHolding, 'symbol'> & Partial<Pick<PortfolioHolding, 'holdingFormat' | 'iconColor' | 'logoUrl' | 'countryCode'>>
  size?: number
  /** Shows a stablecoin as the coin, not by its currency's flag. */
  coin?: boolean
}

export function PortfolioHoldingIcon({ holding, size = 40, coin }: PortfolioHoldingIconProps) {
  const { holdingFormat, symbol, iconColor } = holding
  if (holdingFormat === 'stock') {
    return (
      <Disc size={size} color={iconColor ?? colors.accent.green}>
        <Text {...typographyStyles.title2Emphasized} color="$textPrimary" fontSize={Math.round(size * 0.4)} lineHeight={size}>
          {symbol.charAt(0)}
        </Text>
      </Disc>
    )
  }
  if (holdingFormat === 'commodity') {
    return (
      <Disc size={size} color={iconColor ?? colors.accent.orange}>
        <CommoditiesIcon size={20} color={colors.text.primary} />
      </Disc>
    )
  }
  return <AssetHoldingIcon holding={holding} size={size} coin={coin} />
}
