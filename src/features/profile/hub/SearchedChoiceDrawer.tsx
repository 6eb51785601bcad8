/*
 * Shows a bottom drawer with a search field pinned above a list of flagged choices, one of them
 * marked. The typed text becomes a test on name and code, and either the rows that pass or an
 * empty state is drawn. The caller owns open and selected; the drawer itself keeps the search and
 * whether it was dismissed.
 */
import { useState } from 'react'
import { foundBy } from '@/i18n'
import { SearchEmptyIcon } from '@/icons'
import { BottomDrawer, CountryFlag, EmptyState, SearchInput } from '@/ui'
import { SettingsRow, SettingsSectionCard } from '@/ui/settings'

/**
 * Id runs through choices, selected and onSelect, so a caller gets back its own literal type and
 * not a plain string.
 */
export type FlaggedChoice<Id extends string> = {
  id: Id
  name: string
  code: string
  /** Whose flag stands for it. */
  countryCode: string
}

type SearchedChoiceDrawerProps<Id extends string> = {
  open: boolean
  onOpenChange: (open: boolean) => void
  title: string
  subtitle: string
  searchPlaceholder: string
  noResultsTitle: string
  noResultsSubtitle: string
  choices: readonly FlaggedChoice<Id>[]
  selected: Id
  onSelect: (id: Id) => void
}

/** One choice from a list with flags. */
export function SearchedChoiceDrawer<Id extends string>(props: SearchedChoiceDrawerProps<Id>) {
  const { open, onOpenChange, choices, selected, onSelect } = props
  const [search, setSearch] = useState('')
  const [isDismissed, setDismissed] = useState(false)
  // Emptied earlier, the list would jump while the drawer leaves.
  if (open && isDismissed) {
    // Runs while rendering, on the first render that is open again after a dismissal. Without this
    // reset the condition would stay true and React would render over and over.
    setDismissed(false)
    setSearch('')
  }
  // Whatever the drawer asks for counts as a dismissal; the value it reports is not looked at.
  const dismiss = () => {
    setDismissed(true)
    onOpenChange(false)
  }
  // Does not set isDismissed, so the search is still there at the next opening.
  const choose = (id: Id) => {
    onSelect(id)
    onOpenChange(false)
  }

  const isFound = foundBy(search)
  // The selected choice gets no exception: it disappears from the list when it does not match.
  const found = choices.filter(({ name, code }) => isFound(name, code))
  return (
    <BottomDrawer
      open={open}
      onOpenChange={dismiss}
      title={props.title}
      subtitle={props.subtitle}
      pinned={<SearchInput value={search} onChangeText={setSearch} placeholder={props.searchPlaceholder} />}
    >
      {found.length ? (
        <SettingsSectionCard elevated>
          {found.map(({ id, name, code, countryCode }) => (
            <SettingsRow
              key={id}
              height="tall"
              icon={<CountryFlag isoCode={countryCode} size={40} />}
              title={name}
              subtitle={code}
              trailing="select"
              selected={id === selected}
              onPress={() => choose(id)}
            />
          ))}
        </SettingsSectionCard>
      ) : (
        <EmptyState icon={<SearchEmptyIcon size={40} />} title={props.noResultsTitle} description={props.noResultsSubtitle} pt={32} />
      )}
    </BottomDrawer>
  )
}
