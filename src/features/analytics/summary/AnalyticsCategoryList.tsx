/*
 * Draws the categories of one mode as a list, and the section that stands in when there is nothing
 * to list. Each row takes its amount, count and share ready-made from the category; nothing is
 * added up here. The mode reaches down to the amount, where it settles the sign.
 */
import { View } from 'react-native'
import { ListSection } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { SwapIcon } from '@/icons'
import { icon, line } from '@/icons/icon'
import { formatMoneyPercent } from '@/money'
import { EmptyState, TapArea, Text, TwoLines } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import { modeAmount } from './mode-amount'
import { getAnalyticsTransactionCountKey, type AnalyticsCategory, type AnalyticsMode } from './summary'

type AnalyticsCategoryListProps = {
  categories: readonly AnalyticsCategory[]
  mode: AnalyticsMode
  /** Called with the category's id. */
  onCategoryPress?: (id: string) => void
}

/**
 * Without a handler the rows get undefined rather than an empty function, and that is how a row
 * knows to stay unpressable.
 */
export const AnalyticsCategoryList = ({ categories, mode, onCategoryPress }: AnalyticsCategoryListProps) => (
  <View style={{ paddingBottom: 32 }}>
    <ListSection
      data={categories}
      keyExtractor={({ id }) => id}
      renderItem={(category) => <AnalyticsCategoryRow category={category} mode={mode} onPress={onCategoryPress && (() => onCategoryPress(category.id))} />}
    />
  </View>
)

const ROW = { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 } as const

function AnalyticsCategoryRow({ category, mode, onPress }: { category: AnalyticsCategory; mode: AnalyticsMode; onPress?: () => void }) {
  const { t } = useTranslation()
  const { name, color, iconKind, transactionCount, amount, currency, sharePercent } = category
  // Made once and put in either frame below, so a row has the same content with or without a
  // press.
  const content = (
    <>
      <AnalyticsCategoryIcon color={color} iconKind={iconKind} />
      <TwoLines gap={2} upper={name} lower={t(getAnalyticsTransactionCountKey(transactionCount), { count: transactionCount })} />
      <View style={{ alignItems: 'flex-end', gap: 2 }}>
        <Text {...typographyStyles.subheadlineRegular} color="$textPrimary">
          {modeAmount(amount, currency, mode)}
        </Text>
        <Text {...typographyStyles.footnoteRegular} color="$textTertiary">
          {formatMoneyPercent(sharePercent)}
        </Text>
      </View>
    </>
  )
  // A plain view gives no press feedback, so it does not promise an action.
  if (!onPress) return <View style={ROW}>{content}</View>
  return (
    <TapArea feedback="fill" onPress={onPress} style={ROW}>
      {content}
    </TapArea>
  )
}

/**
 * A diagonal from upper right to lower left, with a corner at its lower end: an arrow that points
 * down and left.
 */
const DepositIcon = icon({ box: 20 }, line('M14.5 5.5L5.5 14.5M9.5 14.5H5.5V10.5'))

const GLYPHS = new Map([
  ['transfer', SwapIcon],
  ['deposit', DepositIcon],
])

function AnalyticsCategoryIcon({ color, iconKind }: Pick<AnalyticsCategory, 'color' | 'iconKind'>) {
  // A kind that is not in the map gives undefined, and the disc is then drawn in its colour with
  // no glyph.
  const Glyph = GLYPHS.get(iconKind)
  return (
    <Disc size={40} color={color}>
      {Glyph && <Glyph size={20} color={colors.text.primary} />}
    </Disc>
  )
}

export function AnalyticsEmptySection() {
  const { t } = useTranslation()
  return (
    <EmptyState pt={24} pb={48} icon={<SwapIcon size={56} color={colors.text.muted} />} title={t('analytics.emptyTitle')} description={t('analytics.emptyDescription')} />
  )
}
