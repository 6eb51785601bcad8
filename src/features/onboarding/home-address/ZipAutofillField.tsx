/*
 * Shows the postcode in a read-only field that opens a drawer for searching addresses. The search
 * text lives with the drawer's open state in useDrawerSearch and is passed down to FoundAddresses,
 * which searches again on each render. A chosen address travels back up through choose to the
 * parent, which owns the postcode and returns it as zip.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { SearchEmptyIcon, ZipAutofillEmptyIcon } from '@/icons'
import { BottomDrawer, EmptyState, InputField, SearchInput, Text } from '@/ui'
import { useDrawerSearch } from '@/ui/picker/drawer-search'
import { colors, typographyStyles } from '@/ui/tokens'
import { isSearchable, searchAddresses, type AddressSuggestion } from './address-search'
import { AddressSearchRow } from './AddressSearchRow'

type ZipAutofillFieldProps = { zip: string; onAddressSelect: (address: AddressSuggestion) => void }

/** Its postcode is not typed: it comes with an address that is chosen in a drawer. */
export function ZipAutofillField({ zip, onAddressSelect }: ZipAutofillFieldProps) {
  const { t } = useTranslation()
  const { open, changeOpen, search, setSearch } = useDrawerSearch()
  // Hands over the whole suggestion, with its id and label, and leaves it to the parent to pick
  // the fields it keeps. The drawer closes through the same changeOpen that opened it.
  const choose = (address: AddressSuggestion) => {
    onAddressSelect(address)
    changeOpen(false)
  }
  return (
    <>
      <InputField
        editable={false}
        showArrow
        label={t('homeAddress.zipLabel')}
        placeholder={t('homeAddress.zipPlaceholder')}
        value={zip}
        onPress={() => changeOpen(true)}
      />
      <BottomDrawer
        avoidKeyboard
        extendContentBottom
        open={open}
        onOpenChange={changeOpen}
        title={t('zipAutofill.title')}
        subtitle={t('zipAutofill.drawerSubtitle')}
        pinned={<SearchInput autoFocus value={search} onChangeText={setSearch} placeholder={t('zipAutofill.searchPlaceholder')} />}
      >
        <FoundAddresses query={search} onChoose={choose} />
      </BottomDrawer>
    </>
  )
}

/**
 * Has three outcomes: a hint while the query is too short, a notice when nothing matches, and
 * otherwise the list of rows.
 */
function FoundAddresses({ query, onChoose }: { query: string; onChoose: (address: AddressSuggestion) => void }) {
  const { t } = useTranslation()
  const found = searchAddresses(query)
  // Has to come before the check for an empty result, because searchAddresses also returns an
  // empty list for a short query. With "s" the person is asked to go on typing; with "Atlantis"
  // they are told that nothing was found. In the other order both would read as a failed search.
  if (!isSearchable(query)) {
    return <EmptyState pt={32} icon={<ZipAutofillEmptyIcon />} title={t('zipAutofill.emptyTitle')} description={t('zipAutofill.emptySubtitle')} />
  }
  if (!found.length) {
    return (
      <EmptyState
        pt={32}
        icon={<SearchEmptyIcon size={40} color={colors.text.muted} />}
        title={t('zipAutofill.noResultsTitle')}
        description={t('zipAutofill.noResultsSubtitle')}
      />
    )
  }
  return (
    <View style={{ gap: 12 }}>
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary">
        {t('zipAutofill.resultsHint')}
      </Text>
      <View style={{ padding: 4, borderRadius: 24, backgroundColor: colors.surface.pressed }}>
        {found.map((address) => (
          <AddressSearchRow key={address.id} label={address.label} onPress={() => onChoose(address)} />
        ))}
      </View>
    </View>
  )
}
