import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'
import type { PortfolioAssetKind } from './asset-kinds'
import { KIND_ICONS } from './kind-looks'

type KindDiscProps = { kind: PortfolioAssetKind; color: string; size?: number; iconSize?: number }

export function KindDisc({ kind, color, size = 40, iconSize = 20 }: KindDiscProps) {
  const Icon = KIND_ICONS[kind]
  return (
    <Disc size={size} color={color}>
      <Icon size={iconSize} color={colors.text.primary} />
    </Disc>
  )
}
