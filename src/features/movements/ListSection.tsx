/*
 * Draws a list as one rounded card, with an optional header above the rows, or a padded card
 * around the empty state when there is no data. The caller supplies rows and keys; the keys pass
 * through uniqueKeys before React sees them. All rows are mounted at once, so it suits short
 * lists.
 */
import { Fragment, type ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useTranslation } from '@/i18n'
import { ChevronRightIcon } from '@/icons'
import { Button, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { uniqueKeys } from './unique-keys'

/**
 * Has no corners of its own, since GroupedTransactionsList rounds only the first and last row of a
 * day.
 */
export const listCard = { marginHorizontal: 16, backgroundColor: colors.surface.transparent } satisfies ViewStyle

type ListSectionProps<Item> = {
  title?: string
  data: readonly Item[]
  renderItem: (item: Item, index: number) => ReactNode
  keyExtractor: (item: Item) => string
  /** Without it an empty list draws nothing. */
  emptyState?: ReactNode
  /** Needs a title beside it. */
  onSeeAll?: () => void
}

/** A card of rows. */
export function ListSection<Item>({ title, data, renderItem, keyExtractor, emptyState, onSeeAll }: ListSectionProps<Item>) {
  // The header is skipped here as well, so an empty state has to bring its own title.
  if (!data.length) return emptyState ? <View style={[listCard, { borderRadius: 24, padding: 36 }]}>{emptyState}</View> : null
  // Made anew in each render, because items may share a key while React needs siblings to differ.
  const keyOf = uniqueKeys()
  return (
    <View style={[listCard, { borderRadius: 24, padding: 4, overflow: 'hidden' }]}>
      {title ? <ListHeader title={title} onSeeAll={onSeeAll} /> : null}
      {data.map((item, index) => (
        <Fragment key={keyOf(keyExtractor(item))}>{renderItem(item, index)}</Fragment>
      ))}
    </View>
  )
}

function ListHeader({ title, onSeeAll }: { title: string; onSeeAll?: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={headerLayout}>
      <Text {...typographyStyles.calloutEmphasized} color="$textPrimary" flexShrink={1} numberOfLines={1} role="heading">
        {title}
      </Text>
      {onSeeAll && (
        <Button variant="secondary" size="compact" onPress={onSeeAll} iconAfter={<ChevronRightIcon size={12} color={colors.button.secondaryText} />}>
          {t('home.seeAll')}
        </Button>
      )}
    </View>
  )
}

const headerLayout: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: 12,
  // As high as with its button, which may come later than the rows' places.
  minHeight: 44,
  paddingTop: 12,
  paddingHorizontal: 12,
  paddingBottom: 4,
}
