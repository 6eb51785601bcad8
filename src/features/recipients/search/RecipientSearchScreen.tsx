/*
 * Draws the recipient search page. The typed text lives in the screen's state, useRecipientSearch
 * turns it into one of five states, and Results draws that state. A pressed recipient goes to the
 * caller together with the flow resolved from it; the screen itself neither navigates nor stores
 * the choice.
 */
import { useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { SearchEmptyIcon } from '@/icons'
import { EmptyState } from '@/ui'
import { colors, spacingTokens } from '@/ui/tokens'
import { ALL_RECIPIENT_FILTERS, type RecipientFilter } from '../filters'
import type { RecipientHandler } from '../lists/RecipientRow'
import { RecipientSectionCard } from '../lists/RecipientSectionCard'
import { resolveSendFlow, type SendFlow, type SendRecipient } from '../recipient'
import { SearchFailed, SearchFrame } from '../SearchFrame'
import { useRecipientSearch, type RecipientSearch } from './use-recipient-search'

type RecipientSearchScreenProps = {
  /**
   * Read on the first render only, as the start value of the state. To begin with another text,
   * mount the screen anew with a different key.
   */
  initialQuery?: string
  /**
   * Keep the same array between renders: the search memoises its contacts by it.
   */
  availableFilters?: readonly RecipientFilter[]
  onClose: () => void
  onRecipientSelect: (recipient: SendRecipient, flow: SendFlow) => void
}

export function RecipientSearchScreen({ initialQuery = '', availableFilters = ALL_RECIPIENT_FILTERS, onClose, onRecipientSelect }: RecipientSearchScreenProps) {
  const { t } = useTranslation()
  const [text, setText] = useState(initialQuery)
  const search = useRecipientSearch(text, availableFilters)
  // Results start directly below the frame, while a hint, spinner or message is moved down by 88.
  return (
    <SearchFrame text={text} onTextChange={setText} placeholder={t('send.recipient.searchPlaceholder')} onClose={onClose}>
      <View style={{ paddingTop: search.is === 'found' ? 0 : 88, paddingHorizontal: spacingTokens.screenPadding }}>
        <Results search={search} onRecipientPress={(recipient) => onRecipientSelect(recipient, resolveSendFlow(recipient))} />
      </View>
    </SearchFrame>
  )
}

/**
 * The switch narrows the union, so the lists can be read only under 'found' and onRetry only under
 * 'failed'. A state added to RecipientSearch needs a case here, or nothing is drawn for it.
 */
function Results({ search, onRecipientPress }: { search: RecipientSearch; onRecipientPress: RecipientHandler }) {
  const { t } = useTranslation()
  switch (search.is) {
    case 'hint':
      return <EmptyState icon={<SearchEmptyIcon size={40} />} title={t('send.search.hint.title')} description={t('send.search.hint.description')} />
    // At least one of the three lists has an entry; the others may be empty.
    case 'found':
      return (
        <View style={{ gap: 16 }}>
          <RecipientSectionCard title={t('send.search.contacts')} recipients={search.contacts} onRecipientPress={onRecipientPress} />
          <RecipientSectionCard title={t('send.search.people')} recipients={search.people} onRecipientPress={onRecipientPress} />
          <RecipientSectionCard recipients={search.wallets} onRecipientPress={onRecipientPress} />
        </View>
      )
    case 'searching':
      return <ActivityIndicator color={colors.text.secondary} />
    case 'failed':
      return <SearchFailed onRetry={search.onRetry} />
    case 'nothing':
      return <EmptyState icon={<SearchEmptyIcon size={40} />} title={t('send.search.noResults.title')} description={t('send.search.noResults.description')} />
  }
}
