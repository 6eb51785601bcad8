/*
 * Shows the chosen currency as a trigger and opens a drawer in which another can be searched for
 * and picked. The parent owns the choice through `value` and `onValueChange`; the open state and
 * the search come from useDrawerSearch, and only the tab is kept here. The rows are derived: the
 * currencies give the classes, these and the chosen tab give the open tab, and that tab with the
 * query gives the list. Picking a row reports its id and closes the drawer.
 */
import { useCallback, useMemo, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import type { AssetClass, TokenOption } from '@/api'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { formatMoneyAmount, formatTokenAmount } from '@/money'
import { BottomDrawer, SearchInput } from '@/ui'
import { ChipTabs } from '@/ui/ChipTabs'
import { useDrawerSearch } from '@/ui/picker/drawer-search'
import { PickerDetailedRow, PickerEmptyState } from '@/ui/picker/rows'
import { CurrencyTrigger, type CurrencyTriggerLook } from './CurrencyTrigger'
import { classesOf, foundCurrencies } from './found-currencies'

type SendCurrencyPickerProps = CurrencyTriggerLook & {
  /** In the order in which they are shown. */
  currencies: readonly TokenOption[]
  value: string
  onValueChange: (id: string) => void
  title: string
  searchPlaceholder: string
  emptyTitle: string
  emptySubtitle: string
  tabLabels: Record<AssetClass, string>
  /** In place of the chosen currency's own. */
  icon?: ReactNode
  /** In place of the chosen currency's balance. */
  balanceLabel?: string
}

const ROW_HEIGHT = 74

/**
 * Goes by `kind`, not by `assetClass`, which decides the tab: crypto reads like "5 SOL", the rest
 * like "$5".
 */
const formatSendCurrencyBalance = ({ kind, balance, symbol, currencyCode }: TokenOption): string =>
  kind === 'crypto' ? formatTokenAmount(balance, symbol) : formatMoneyAmount(balance, currencyCode)

export function SendCurrencyPicker({
  currencies,
  value,
  onValueChange,
  title,
  searchPlaceholder,
  emptyTitle,
  emptySubtitle,
  tabLabels,
  icon,
  balanceLabel,
  ...look
}: SendCurrencyPickerProps) {
  const { open, changeOpen, search, setSearch, query } = useDrawerSearch()
  // Undefined until the trigger is first pressed; the first class stands in until then.
  const [chosenTab, setTab] = useState<AssetClass>()
  const classes = useMemo(() => classesOf(currencies), [currencies])
  // The last currency of a class may leave while its tab is open.
  const tab = chosenTab && classes.includes(chosenTab) ? chosenTab : classes[0]
  const found = useMemo(() => foundCurrencies(currencies, tab, query), [currencies, tab, query])

  const select = useCallback(
    (id: string) => {
      onValueChange(id)
      changeOpen(false)
    },
    [onValueChange, changeOpen],
  )
  const renderItem = useCallback(
    (currency: TokenOption) => (
      <PickerDetailedRow
        height={ROW_HEIGHT}
        icon={<AssetHoldingIcon holding={currency} />}
        title={currency.name}
        detail={formatSendCurrencyBalance(currency)}
        selected={currency.id === value}
        onPress={() => select(currency.id)}
      />
    ),
    [value, select],
  )

  // An id that is not in the list falls back to the first currency, but only for the trigger: the
  // rows compare with `value` itself, so none is marked.
  const current = currencies.find(({ id }) => id === value) ?? currencies[0]
  // Has to stay below the hooks, which React needs to run in the same order on each render.
  if (!current) return null
  return (
    <>
      <CurrencyTrigger
        {...look}
        icon={icon ?? <AssetHoldingIcon holding={current} size={20} />}
        text={balanceLabel ?? formatSendCurrencyBalance(current)}
        name={title}
        onPress={() => {
          // Each opening begins at the class of the current currency, whatever tab was left open
          // before.
          setTab(current.assetClass)
          changeOpen(true)
        }}
      />
      <BottomDrawer
        open={open}
        onOpenChange={changeOpen}
        title={title}
        extendContentBottom
        pinned={
          <View style={{ gap: 16 }}>
            <SearchInput value={search} onChangeText={setSearch} placeholder={searchPlaceholder} />
            {tab && classes.length > 1 && <ChipTabs tabs={classes.map((key) => ({ key, label: tabLabels[key] }))} active={tab} onChange={setTab} />}
          </View>
        }
        list={{
          data: found,
          rowHeight: ROW_HEIGHT,
          keyExtractor: idOf,
          renderItem,
          empty: <PickerEmptyState title={emptyTitle} subtitle={emptySubtitle} />,
        }}
      />
    </>
  )
}

/**
 * Lives outside the component, so the list gets the same function on every render.
 */
const idOf = ({ id }: TokenOption) => id
