import type { IconComponent } from '@/icons'
import { CommoditiesIcon, CryptoBitcoinIcon, FiatCoinsIcon, StocksIcon } from '@/icons/portfolio'
import { colors } from '@/ui/tokens'
import type { PortfolioAssetKind } from './asset-kinds'

const COLORS: Record<PortfolioAssetKind, string> = {
  fiat: colors.accent.purple,
  crypto: colors.accent.blue,
  stocks: colors.accent.green,
  commodities: colors.accent.orange,
}

export const getPortfolioKindColor = (kind: PortfolioAssetKind): string => COLORS[kind]

export const KIND_ICONS: Record<PortfolioAssetKind, IconComponent> = {
  fiat: FiatCoinsIcon,
  crypto: CryptoBitcoinIcon,
  stocks: StocksIcon,
  commodities: CommoditiesIcon,
}
