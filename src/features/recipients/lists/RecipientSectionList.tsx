/*
 * Shows the recipients behind the active filter. The recent ones appear as one titled card per
 * kind, any other filter as a single list of its section, or as an invitation to add somebody when
 * that section is empty. The press handlers travel down to the rows unchanged.
 */
import { View } from 'react-native'
import { ListSection } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { spacingTokens } from '@/ui/tokens'
import type { RecipientToAdd } from '../add-recipient/AddRecipientDrawer'
import type { RecipientFilter } from '../filters'
import type { RecentRecipientGroup, RecipientSections } from '../from-contacts'
import { RecipientRow, RecipientRowSkeleton, type RecipientHandler } from './RecipientRow'
import { RecipientSectionCard } from './RecipientSectionCard'
import { RecipientSectionEmpty } from './RecipientSectionEmpty'

type Handlers = { onRecipientPress: RecipientHandler; onRecipientLongPress: RecipientHandler }

type RecipientSectionListProps = Handlers & {
  sections: RecipientSections
  activeFilter: RecipientFilter
  /** Somebody, whenever the recent ones are on show. */
  recentGroups: readonly RecentRecipientGroup[]
  onAddRecipient: (kind: RecipientToAdd) => void
}

export function RecipientSectionList({ sections, activeFilter, recentGroups, onAddRecipient, ...handlers }: RecipientSectionListProps) {
  // This view has no empty state, so the screen leaves out the recent filter while there are no
  // groups.
  if (activeFilter === 'recent') return <RecipientRecentGroups groups={recentGroups} {...handlers} />
  // With `recent` dealt with, the remaining filter names are also keys of `RecipientSections` and
  // of the empty states, so one name serves for both. Renaming it in one place breaks the others.
  const recipients = sections[activeFilter]
  if (!recipients.length) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', paddingHorizontal: spacingTokens.screenPadding }}>
        <RecipientSectionEmpty emptyStateKey={activeFilter} onAddRecipient={onAddRecipient} />
      </View>
    )
  }
  const { onRecipientPress, onRecipientLongPress } = handlers
  return (
    <ListSection
      data={recipients}
      keyExtractor={({ id }) => id}
      renderItem={(recipient) => <RecipientRow recipient={recipient} onPress={onRecipientPress} onLongPress={onRecipientLongPress} />}
    />
  )
}

function RecipientRecentGroups({ groups, ...handlers }: Handlers & { groups: readonly RecentRecipientGroup[] }) {
  const { t } = useTranslation()
  return (
    <View style={{ gap: 16, paddingHorizontal: spacingTokens.screenPadding }}>
      {groups.map(({ sectionKey, recipients }) => (
        <RecipientSectionCard key={sectionKey} title={t(`send.recipient.sections.${sectionKey}`)} recipients={recipients} {...handlers} />
      ))}
    </View>
  )
}

/**
 * Four rows to draw. The numbers serve as keys only and have to differ.
 */
const PLACES = [1, 2, 3, 4]

/**
 * Uses the same `ListSection` as the real rows, so their surroundings do not change when they
 * arrive.
 */
export const RecipientListSkeleton = () => <ListSection data={PLACES} keyExtractor={String} renderItem={() => <RecipientRowSkeleton />} />
