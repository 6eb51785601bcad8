/*
 * Draws the body of a page for one asset kind: a card with a row for each holding, or an
 * invitation where there are none. The list turns a holding into two pairs of lines, name over
 * symbol at the start and the two texts of `holdingAmounts` at the end. It draws nothing for an
 * empty list and does not fall back to the empty state, so the caller has to choose between the
 * two.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { useMainCurrencyCode } from '@/money/main-currency'
import { EmptyState, TwoLines } from '@/ui'
import { colors } from '@/ui/tokens'
import type { PortfolioAssetKind } from '../asset-kinds'
import type { PortfolioHolding } from '../holdings'
import { KindDisc } from '../KindDisc'
import { PortfolioHoldingIcon } from '../PortfolioHoldingIcon'
import { PortfolioCard, PortfolioRow } from '../rows'
import { holdingAmounts } from './holding-amounts'

type PortfolioHoldingsListProps = { holdings: readonly PortfolioHolding[]; onHoldingPress?: (holding: PortfolioHolding) => void }

export function PortfolioHoldingsList({ holdings, onHoldingPress }: PortfolioHoldingsListProps) {
  // Stands above the early return because React needs the same hooks in the same order on each
  // render, also when the list turns from empty to filled.
  const main = useMainCurrencyCode()
  if (!holdings.length) return null
  // Without `onHoldingPress` a row gets undefined instead of a callback that does nothing. The
  // index is the key only where a holding has an empty id.
  return (
    <PortfolioCard>
      {holdings.map((holding, index) => (
        <PortfolioRow key={holding.id || index} onPress={onHoldingPress && (() => onHoldingPress(holding))}>
          <PortfolioHoldingIcon holding={holding} />
          <TwoLines gap={2} upper={holding.name} lower={holding.symbol} />
          <TwoLines gap={2} atEnd {...holdingAmounts(holding, main)} />
        </PortfolioRow>
      ))}
    </PortfolioCard>
  )
}

/**
 * The kind is part of the text keys: `fiat` reads `portfolio.holdingsEmpty.fiatTitle` and
 * `fiatSubtitle`, so a new kind needs both texts.
 */
export function PortfolioHoldingsEmptyState({ kind }: { kind: PortfolioAssetKind }) {
  const { t } = useTranslation()
  return (
    <View style={{ paddingHorizontal: 16, paddingTop: 24 }}>
      <EmptyState
        icon={<KindDisc kind={kind} color={colors.surface.transparent} size={56} iconSize={24} />}
        title={t(`portfolio.holdingsEmpty.${kind}Title`)}
        description={t(`portfolio.holdingsEmpty.${kind}Subtitle`)}
      />
    </View>
  )
}
