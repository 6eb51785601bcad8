/*
 * Shows the current choice in a field that opens a drawer with the options as a list. The choice
 * itself lives with the parent: a tapped row goes through pick to onValueChange, and comes back as
 * value to set the field's text, the marks on the rows and the state of the footer button.
 * useDrawerSearch keeps whether the drawer is open and what is searched for, and its query narrows
 * the options that reach the list.
 */
import { useCallback, useMemo } from 'react'
import { foundBy } from '@/i18n'
import { ChevronRightIcon } from '@/icons'
import { Button } from './Button'
import { BottomDrawer } from './drawer/BottomDrawer'
import { useDrawerSearch } from './picker/drawer-search'
import { PickerField } from './picker/PickerField'
import { PickerEmptyState, PickerOptionRow } from './picker/rows'
import { SearchInput } from './SearchInput'
import { Text } from './Text'
import { typographyStyles } from './tokens/text-styles'

export type PickerOption = { id: string; label: string }

export type OptionPickerProps = {
  options: readonly PickerOption[]
  /** Chosen ids in the order in which they were picked; one at most without `multiple`. */
  value: readonly string[]
  /** Each pick is reported at once. */
  onValueChange: (ids: string[]) => void
  multiple?: boolean
  label?: string
  placeholder?: string
  /** Heads the drawer. */
  title?: string
  /** Stands below the title where the list can be searched. */
  subtitle?: string
  searchPlaceholder?: string
  /** The button that closes the drawer; only with `multiple`. */
  confirmLabel?: string
  emptyTitle?: string
  emptySubtitle?: string
}

/**
 * Given both to the rows and to the list, so that the height the list is told is the one the rows
 * are given.
 */
const ROW_HEIGHT = 55
/**
 * With 9 options the drawer has neither search field nor subtitle; with 10 it has both.
 */
const SEARCHABLE_FROM = 10

export function OptionPicker({
  options,
  value,
  onValueChange,
  multiple = false,
  label,
  placeholder,
  title,
  subtitle,
  searchPlaceholder,
  confirmLabel,
  emptyTitle,
  emptySubtitle,
}: OptionPickerProps) {
  const { open, changeOpen, search, setSearch, query } = useDrawerSearch()
  const isSearchable = options.length >= SEARCHABLE_FROM
  // Without a query the list gets the options array itself, not a copy. A filtered list keeps the
  // order of the options.
  const found = useMemo(() => {
    const isFound = foundBy(query)
    return query ? options.filter(({ label }) => isFound(label)) : options
  }, [options, query])
  // Labels follow the order of value, not that of the options. An id without an option stands for
  // itself: ['b', 'x'] with only b known as "Beta" reads "Beta, x".
  const chosen = useMemo(() => value.map((id) => options.find((option) => option.id === id)?.label ?? id).join(', '), [options, value])

  const pick = useCallback(
    (id: string) => {
      // A second tap takes an id out, a new one joins at the end: from ['a', 'b'], tapping a
      // leaves ['b'] and tapping c gives ['a', 'b', 'c']. The drawer stays open for further picks.
      if (multiple) return onValueChange(value.includes(id) ? value.filter((other) => other !== id) : [...value, id])
      // A single choice is replaced and never emptied here: tapping the chosen row reports the
      // same id again and closes the drawer.
      onValueChange([id])
      changeOpen(false)
    },
    [multiple, value, onValueChange, changeOpen],
  )
  const renderItem = useCallback(
    (option: PickerOption) => (
      <PickerOptionRow height={ROW_HEIGHT} selected={value.includes(option.id)} multiple={multiple} onPress={() => pick(option.id)}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" flex={1} numberOfLines={2}>
          {option.label}
        </Text>
      </PickerOptionRow>
    ),
    [value, multiple, pick],
  )

  return (
    <>
      <PickerField
        label={label}
        placeholder={placeholder}
        text={value.length ? chosen : undefined}
        isFilled={value.length > 0}
        isOpen={open}
        onOpen={() => changeOpen(true)}
        chevron={<ChevronRightIcon size={16} />}
      />
      <BottomDrawer
        open={open}
        onOpenChange={changeOpen}
        title={title}
        subtitle={isSearchable ? subtitle : undefined}
        extendContentBottom
        pinned={isSearchable ? <SearchInput value={search} onChangeText={setSearch} placeholder={searchPlaceholder} /> : undefined}
        list={{
          data: found,
          rowHeight: ROW_HEIGHT,
          keyExtractor: idOf,
          renderItem,
          empty: <PickerEmptyState title={emptyTitle} subtitle={emptySubtitle} />,
        }}
        footer={
          multiple && confirmLabel ? (
            <Button fullWidth disabled={!value.length} onPress={() => changeOpen(false)}>
              {confirmLabel}
            </Button>
          ) : undefined
        }
      />
    </>
  )
}

/**
 * Outside the component, so the list gets the same function on each render. Ids serve as row keys
 * and must therefore be unique among the options.
 */
const idOf = (option: PickerOption) => option.id
