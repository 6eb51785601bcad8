/*
 * Lists the asset kinds in up to two cards: first the owned ones with amount and share, then those
 * that invite to get some, with a chevron. `resolvePortfolioAssets` decides for each row which it
 * is, and this code only splits by `isActionable`, which keeps the order within each card. Money
 * never invites, so its row stays in the first card even in an empty portfolio.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ChevronRightIcon } from '@/icons'
import { isZero } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { TwoLines } from '@/ui'
import { colors } from '@/ui/tokens'
import type { PortfolioAssetKind } from '../asset-kinds'
import { formatPortfolioAmount, formatPortfolioPercent } from '../formatters'
import { KindDisc } from '../KindDisc'
import { getPortfolioKindColor } from '../kind-looks'
import { isPortfolioEmpty, type PortfolioData } from '../portfolio-repository'
import { PortfolioCard, PortfolioRow } from '../rows'
import { resolvePortfolioAssets, type PortfolioAssetRowModel } from './asset-rows'

type PortfolioAssetListProps = { data: PortfolioData; onAssetPress?: (kind: PortfolioAssetKind) => void }

/** What the person has, and below it what they could have. */
export function PortfolioAssetList({ data, onAssetPress }: PortfolioAssetListProps) {
  const { t } = useTranslation()
  const rows = resolvePortfolioAssets(data, t)
  // In an empty portfolio an owned row has neither a share nor a press, while the invitations
  // below stay pressable.
  const isEmpty = isPortfolioEmpty(data)
  const owned = rows.filter(({ isActionable }) => !isActionable)
  const others = rows.filter(({ isActionable }) => isActionable)
  // Gives undefined without a handler, so that a row is not handed a callback that leads nowhere.
  const open = (kind: PortfolioAssetKind) => onAssetPress && (() => onAssetPress(kind))
  return (
    <View style={{ gap: 16 }}>
      {owned.length > 0 && (
        <PortfolioCard>
          {owned.map((asset) => (
            <PortfolioAssetRow key={asset.kind} asset={asset} showShare={!isEmpty} onPress={isEmpty ? undefined : open(asset.kind)} />
          ))}
        </PortfolioCard>
      )}
      {others.length > 0 && (
        <PortfolioCard>
          {others.map((asset) => (
            <PortfolioAssetRow key={asset.kind} asset={asset} showChevron onPress={open(asset.kind)} />
          ))}
        </PortfolioCard>
      )}
    </View>
  )
}

type PortfolioAssetRowProps = { asset: PortfolioAssetRowModel; showShare?: boolean; showChevron?: boolean; onPress?: () => void }

/**
 * Rows that invite skip the amounts altogether, so the default of `showShare` has no effect on
 * them.
 */
function PortfolioAssetRow({ asset, showShare = true, showChevron = false, onPress }: PortfolioAssetRowProps) {
  const { kind, title, subtitle, amount, currency, sharePercent, isActionable } = asset
  const main = useMainCurrencyCode()
  // An amount of null is still awaited and keeps the place of its share; a known zero has none.
  // The null check comes first, so `isZero` never sees null.
  const hasShare = showShare && sharePercent !== undefined && (amount === null || !isZero(amount))
  // The loose comparison catches null and undefined, and both become null. `hasShare` then tells
  // them apart: null reaches the row as a share not known yet, undefined as no lower line.
  const share = sharePercent == null ? null : formatPortfolioPercent(sharePercent)
  // An undefined amount, something held without a price, leaves out the whole pair at the end,
  // share included. Null still draws the pair, with null as its upper text.
  return (
    <PortfolioRow onPress={onPress}>
      <KindDisc kind={kind} color={isActionable ? colors.surface.transparent : getPortfolioKindColor(kind)} />
      <TwoLines gap={2} upper={title} lower={subtitle} />
      {!isActionable && amount !== undefined && (
        <TwoLines gap={2} atEnd upper={amount && formatPortfolioAmount(amount, currency, main)} lower={hasShare ? share : undefined} />
      )}
      {showChevron && <ChevronRightIcon size={16} color={colors.text.muted} />}
    </PortfolioRow>
  )
}
