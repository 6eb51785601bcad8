/*
 * Lets the user choose a country from a drawer with a search field, and shows the choice as a flag
 * with a calling code or a name. The query narrows the list of countries, which the drawer draws
 * through memoized rows. A pick goes to the owner, who holds the value, and then closes the
 * drawer. Opening without a query scrolls to the chosen country.
 */
import { memo, useCallback, useEffect, useMemo, useRef } from 'react'
import { View } from 'react-native'
import { foundBy, useTranslation } from '@/i18n'
import { getCallingCode, getCountryName, getCountryOptions, type CountryOption } from '@/i18n/phone'
import { ChevronDownIcon, ChevronRightIcon } from '@/icons'
import { CountryFlag } from './CountryFlag'
import { BottomDrawer } from './drawer/BottomDrawer'
import type { BottomDrawerHandle } from './drawer/DrawerRows'
import { useDrawerSearch } from './picker/drawer-search'
import { PickerField } from './picker/PickerField'
import { PickerEmptyState, PickerOptionRow } from './picker/rows'
import { SearchInput } from './SearchInput'
import { Text } from './Text'
import { typographyStyles } from './tokens/text-styles'

type Variant = 'phone' | 'residence'

export type CountryPickerProps = {
  /** ISO 3166-1 alpha-2 code in upper case. */
  value: string | null
  onValueChange: (iso: string) => void
  /** "phone" shows calling codes, "residence" names. */
  variant?: Variant
  label?: string
  placeholder?: string
  /** Head the drawer. */
  title?: string
  subtitle?: string
  searchPlaceholder?: string
  emptyTitle?: string
  emptySubtitle?: string
}

/** Two lines beside a flag, with the paddings of a choice. */
export const COUNTRY_ROW_HEIGHT = 77

export function CountryPicker({
  value,
  onValueChange,
  variant = 'phone',
  label,
  placeholder,
  title,
  subtitle,
  searchPlaceholder,
  emptyTitle,
  emptySubtitle,
}: CountryPickerProps) {
  const { t, i18n } = useTranslation()
  const { open, changeOpen, search, setSearch, query } = useDrawerSearch()
  const drawer = useRef<BottomDrawerHandle>(null)

  const all = getCountryOptions(i18n.language)
  const countries = useMemo(() => {
    const isFound = foundBy(query)
    // Without a query the full array goes through uncopied, so the list keeps the same data.
    return query ? all.filter(({ iso, name, otherNames, callingCode }) => isFound(name, iso, callingCode, ...otherNames)) : all
  }, [all, query])

  // The chosen country stands in the middle of the whole list.
  useEffect(() => {
    // -1 means nothing to scroll to: the drawer is closed, a search is under way, no value is set,
    // or the list does not hold it.
    const at = open && !query && value ? countries.findIndex(({ iso }) => iso === value) : -1
    // The first row is left out as well, having nothing above it that could bring it to the
    // middle.
    if (at <= 0) return
    // Waits a frame so that the opened drawer can mount its list first; 0.5 asks for the middle.
    const frame = requestAnimationFrame(() => drawer.current?.scrollToIndex(at, 0.5))
    // Closing the drawer or typing within that frame drops the scroll.
    return () => cancelAnimationFrame(frame)
  }, [open, query, value, countries])

  // Keeps its identity as long as both dependencies do. An owner that passes a new `onValueChange`
  // on each render makes `renderItem` new as well, and the rows render again.
  const pick = useCallback(
    (iso: string) => {
      onValueChange(iso)
      changeOpen(false)
    },
    [onValueChange, changeOpen],
  )
  // Becomes a new function when the value changes, so that the list asks for its rows again. The
  // memoized rows then redraw only where their own props differ, such as the old and the new
  // choice.
  const renderItem = useCallback(
    (item: CountryOption) => <CountryPickerListItem item={item} selected={item.iso === value} onSelect={pick} variant={variant} />,
    [value, pick, variant],
  )

  // The phone field shows the calling code alone, which several countries can share, so `name`
  // puts the country before it.
  const isPhone = variant === 'phone'
  return (
    <>
      <PickerField
        label={label}
        placeholder={placeholder}
        text={value ? (isPhone ? getCallingCode(value) : getCountryName(value, i18n.language)) : undefined}
        name={value && isPhone ? `${getCountryName(value, i18n.language)} ${getCallingCode(value)}` : undefined}
        isFilled={value !== null}
        isOpen={open}
        onOpen={() => changeOpen(true)}
        compact={isPhone}
        icon={<CountryFlag isoCode={value ?? ''} />}
        chevron={isPhone ? <ChevronDownIcon size={16} /> : <ChevronRightIcon size={16} />}
      />
      <BottomDrawer
        ref={drawer}
        open={open}
        onOpenChange={changeOpen}
        title={title}
        subtitle={subtitle}
        extendContentBottom
        pinned={<SearchInput value={search} onChangeText={setSearch} placeholder={searchPlaceholder} />}
        list={{
          data: countries,
          rowHeight: COUNTRY_ROW_HEIGHT,
          keyExtractor: isoOf,
          renderItem,
          empty: (
            <PickerEmptyState title={emptyTitle ?? t('signIn.phone.countryPickerEmptyTitle')} subtitle={emptySubtitle ?? t('signIn.phone.countryPickerEmptySubtitle')} />
          ),
        }}
      />
    </>
  )
}

/**
 * Outside the component, so the list receives the same function on every render.
 */
const isoOf = (country: CountryOption) => country.iso

type CountryPickerListItemProps = { item: CountryOption; selected: boolean; onSelect: (iso: string) => void; variant: Variant }

/**
 * `onSelect` takes the code instead of being bound to a row, so all rows share one function and
 * the shallow comparison of props can succeed.
 */
export const CountryPickerListItem = memo(function CountryPickerListItem({ item, selected, onSelect, variant }: CountryPickerListItemProps) {
  return (
    <PickerOptionRow height={COUNTRY_ROW_HEIGHT} selected={selected} onPress={() => onSelect(item.iso)}>
      <CountryFlag isoCode={item.iso} size={40} />
      <View style={{ flex: 1 }}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
          {item.name}
        </Text>
        <Text {...typographyStyles.footnoteMedium} color="$textTertiary">
          {variant === 'phone' ? item.callingCode : item.iso}
        </Text>
      </View>
    </PickerOptionRow>
  )
})
