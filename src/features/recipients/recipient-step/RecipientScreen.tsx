/*
 * Lays out the recipient step: title, search, an entry for a new bank account, and the saved and
 * recent recipients beneath their filters. One `scrollY` is shared by the scrolling screen, the
 * sticky header and the style of the title, so that they follow the same offset. Data and actions
 * come from the host; only the chosen filter is kept here, in `Lists`. A pick leaves through
 * `onRecipientSelect` together with the flow it starts.
 */
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import Animated, { useSharedValue } from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { MissingPart } from '@/ui'
import { Footnote, ScrollingScreen } from '@/ui/layout'
import { colors, spacingTokens } from '@/ui/tokens'
import type { RecipientToAdd } from '../add-recipient/AddRecipientDrawer'
import { ALL_RECIPIENT_FILTERS, type RecipientFilter } from '../filters'
import type { RecentRecipientGroup, RecipientSections } from '../from-contacts'
import { RecipientFilterBar, RecipientFilterBarSkeleton } from '../lists/RecipientFilterBar'
import type { RecipientHandler } from '../lists/RecipientRow'
import { RecipientListSkeleton, RecipientSectionList } from '../lists/RecipientSectionList'
import { resolveSendFlow, type SendFlow, type SendRecipient } from '../recipient'
import { useRecipientHeroAnimatedStyle } from './collapse'
import { newBankAccount } from './new-bank-account'
import { RecipientBankAccountAction } from './RecipientBankAccountAction'
import { RecipientHero } from './RecipientHero'
import { RecipientSearchButton } from './RecipientSearchButton'
import { RecipientStickyHeader } from './RecipientStickyHeader'

/**
 * The props that `RecipientScreen` hands on to `Lists` as a whole.
 */
type ListsProps = {
  /** None: nobody knows yet who is saved. */
  sections?: RecipientSections
  recentGroups: readonly RecentRecipientGroup[]
  /**
   * Undefined means all filters, which is what `getRecipientFiltersForContext` gives for
   * `general`.
   */
  availableFilters?: readonly RecipientFilter[]
  onAddRecipient: (kind: RecipientToAdd) => void
  onRecipientSelect: (recipient: SendRecipient, flow: SendFlow) => void
  onRecipientLongPress: RecipientHandler
}

type RecipientScreenProps = ListsProps & {
  /**
   * Shown unless turned off. A press selects a fresh account from `newBankAccount` and names the
   * `bankAccount` flow itself, without `resolveSendFlow`.
   */
  showBankAccountAction?: boolean
  onBack: () => void
  onSearchPress: () => void
  onScanPress: () => void
  onAddPress?: () => void
  /** Once the lists could not be read. */
  onTryAgain?: () => void
}

/** The first step of every send: to whom. */
export function RecipientScreen({ showBankAccountAction = true, onBack, onSearchPress, onScanPress, onAddPress, onTryAgain, ...lists }: RecipientScreenProps) {
  const { t } = useTranslation()
  const scrollY = useSharedValue(0)
  const heroStyle = useRecipientHeroAnimatedStyle(scrollY)
  // The same buttons go to the title and to the sticky header, so both offer the same actions.
  const buttons = { onScanPress, onAddPress }
  return (
    <ScrollingScreen
      background={colors.surface.primary}
      backdrop="plain"
      scrollY={scrollY}
      header={<RecipientStickyHeader scrollY={scrollY} onBack={onBack} {...buttons} />}
      footer={
        onTryAgain && (
          <Footnote>
            <MissingPart text={t('send.recipient.missing')} onTryAgain={onTryAgain} />
          </Footnote>
        )
      }
    >
      <Animated.View style={heroStyle}>
        <RecipientHero {...buttons} />
      </Animated.View>
      <View style={{ paddingTop: 16, paddingHorizontal: spacingTokens.screenPadding }}>
        <RecipientSearchButton placeholder={t('send.recipient.searchPlaceholder')} onPress={onSearchPress} />
      </View>
      {showBankAccountAction && (
        <View style={{ paddingTop: 8, paddingHorizontal: 4 }}>
          <RecipientBankAccountAction onPress={() => lists.onRecipientSelect(newBankAccount(t), 'bankAccount')} />
        </View>
      )}
      <Lists {...lists} />
    </ScrollingScreen>
  )
}

/**
 * Until `sections` is known the skeletons show, even if there are recent groups already. The
 * filter state sits above that switch and outlives it.
 */
function Lists({ sections, recentGroups, availableFilters = ALL_RECIPIENT_FILTERS, onAddRecipient, onRecipientSelect, onRecipientLongPress }: ListsProps) {
  // What the person chose, which is not always what is shown: `activeFilter` below is worked out
  // on each render.
  const [chosenFilter, setChosenFilter] = useState<RecipientFilter>('recent')
  const filters = availableFilters.filter((filter) => filter !== 'recent' || recentGroups.length > 0)
  // Falls back to the first filter on offer. With nobody recent and `friends` and `bankAccounts`
  // left, the first choice `recent` shows `friends`. The choice itself is not overwritten, so
  // `recent` becomes active once groups arrive, unless a chip was pressed meanwhile.
  const activeFilter = filters.includes(chosenFilter) ? chosenFilter : (filters[0] ?? 'recent')
  // Stays the same function as long as the host's `onRecipientSelect` does, which lets the
  // memoized rows skip renders.
  const select = useCallback((recipient: SendRecipient) => onRecipientSelect(recipient, resolveSendFlow(recipient)), [onRecipientSelect])
  return (
    <View style={{ flex: 1, paddingTop: 8, gap: 16 }}>
      {sections ? (
        <>
          <RecipientFilterBar filters={filters} activeFilter={activeFilter} onFilterChange={setChosenFilter} />
          <RecipientSectionList {...{ sections, activeFilter, recentGroups, onAddRecipient }} onRecipientPress={select} onRecipientLongPress={onRecipientLongPress} />
        </>
      ) : (
        <>
          <RecipientFilterBarSkeleton />
          <RecipientListSkeleton />
        </>
      )}
    </View>
  )
}
