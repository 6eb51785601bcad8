/*
 * Tries out the money functions with amounts, codes and rates typed by hand. A small store takes
 * the place of the person's record and the exchange rate; the page connects it to the
 * main-currency module on mounting and disconnects on leaving. The samples are drawn after that
 * connection, since their hooks depend on it. Changing the main currency in the first sample also
 * affects the other ones, which read its code.
 */
import { useEffect, useState } from 'react'
import { create } from 'zustand'
import {
  amountSeparators,
  displayAmountToRaw,
  formatAmountDisplay,
  formatBalanceParts,
  formatFiatAmount,
  formatMoneyAmount,
  formatSendAmountHint,
  formatSignedTokenAmount,
  formatTokenAmount,
  formatTokenBalance,
  parseAmount,
  tightenCurrencySymbol,
  toMoney,
} from '@/money'
import { connectMainCurrency, useDisplayCurrency, useMainCurrencyCode, useMainCurrencyStore } from '@/money/main-currency'
import { Button } from '@/ui'
import { Results, TriedField } from '../Results'
import { Sample, Samples, SideBySide } from '../Samples'

type StandIns = { nationality: string | null; country: string | null; rate: string | null }

/**
 * Lives outside the page, so typed values survive closing and reopening it. The two empty fields
 * and the rate are strings or null, never an empty string.
 */
const useStandIns = create<StandIns>(() => ({ nationality: null, country: null, rate: '1.08' }))

/**
 * A missing rate makes the whole answer null, in place of an object with null inside it.
 */
const rateOf = ({ rate }: StandIns) => (rate === null ? null : { rate })

/** While the page is open, its own fields stand in for the person's record and the rate. */
export default function Money() {
  // Needed because an effect runs after the first render: that render returns null, and the
  // samples come with the next one.
  const [isConnected, setConnected] = useState(false)
  useEffect(() => {
    // Each source is given twice: the use functions are hooks that redraw their component when the
    // store changes, while the read functions fetch the current value outside rendering.
    const disconnect = connectMainCurrency({
      useMe: () => ({ data: useStandIns() }),
      useEurUsdRate: () => ({ data: rateOf(useStandIns()) }),
      readMe: useStandIns.getState,
      readEurUsdRate: () => rateOf(useStandIns.getState()),
    })
    // Must follow the connection, as it lets the samples mount. The returned function undoes the
    // connection when the page unmounts.
    setConnected(true)
    return disconnect
  }, [])
  if (!isConnected) return null
  return (
    <Samples>
      <MainCurrency />
      <FreeAmount />
      <TypedAmount decimals={2} />
      <TypedAmount decimals={8} />
    </Samples>
  )
}

/**
 * Shows the chosen currency or the automatic one. Clearing a field stores null through `text ||
 * null`, and null is shown as an empty field again; the text "0" is not empty and is kept. Each
 * edit sets one key and leaves the other two alone. The amount 108 suits the starting rate, as 108
 * divided by 1.08 is exactly 100.
 */
function MainCurrency() {
  const { selected, setSelected } = useMainCurrencyStore()
  const { code, usdToDisplay, displayToUsd } = useDisplayCurrency()
  const main = useMainCurrencyCode()
  const standIns = useStandIns()
  return (
    <Sample title={`Main currency: ${main}, ${selected ? 'chosen' : 'automatic'}`}>
      <SideBySide>
        {(['USD', 'EUR'] as const).map((choice) => (
          <Button key={choice} size="xs" variant={choice === main ? 'primary' : 'secondary'} onPress={() => setSelected(choice)}>
            {choice}
          </Button>
        ))}
        <Button size="xs" variant="tertiary" onPress={() => useMainCurrencyStore.setState({ selected: null })}>
          Automatic
        </Button>
      </SideBySide>
      <SideBySide>
        {(['nationality', 'country', 'rate'] as const).map((name) => (
          <TriedField key={name} label={name} value={standIns[name] ?? ''} onChangeText={(text) => useStandIns.setState({ [name]: text || null })} />
        ))}
      </SideBySide>
      <Results
        of={{
          '108 US dollars': formatMoneyAmount(usdToDisplay('108'), code),
          [`100 ${code} in US dollars`]: formatMoneyAmount(displayToUsd('100'), 'USD'),
        }}
      />
    </Sample>
  )
}

/**
 * Runs one amount and code through the formatters side by side. Both fields are free text, so
 * unfinished numbers and unknown codes reach the functions as typed. The starting amount is
 * negative, has thousands and lacks a second decimal, which brings out sign, grouping and padding
 * at once.
 */
function FreeAmount() {
  const [amount, setAmount] = useState('-1234.5')
  const [code, setCode] = useState('USD')
  const main = useMainCurrencyCode()
  // The four parts are later joined with bars, so it is visible where one ends and the next
  // begins, even when a part is empty.
  const { prefix, whole, cents, suffix } = formatBalanceParts(amount, code, main)
  return (
    <Sample title="A free amount and code">
      <SideBySide>
        <TriedField label="amount" value={amount} onChangeText={setAmount} />
        <TriedField label="code" value={code} onChangeText={setCode} />
      </SideBySide>
      <Results
        of={{
          parseAmount: toMoney(parseAmount(amount)),
          formatMoneyAmount: formatMoneyAmount(amount, code),
          tightenCurrencySymbol: tightenCurrencySymbol(formatMoneyAmount(amount, code)),
          formatFiatAmount: formatFiatAmount(amount, code),
          'formatFiatAmount, unsigned': formatFiatAmount(amount, code, { signed: false }),
          formatSendAmountHint: formatSendAmountHint(amount, code),
          formatTokenBalance: formatTokenBalance(amount),
          formatTokenAmount: formatTokenAmount(amount, code),
          formatSignedTokenAmount: formatSignedTokenAmount(amount, code),
          formatBalanceParts: [prefix, whole, cents, suffix].join('|'),
        }}
      />
    </Sample>
  )
}

/**
 * State holds the raw amount, and the field shows text derived from it. Typed text is turned back
 * into raw form, with the previous raw value passed along, and then formatted again, so characters
 * that the conversion drops vanish from the field. The page uses it with 2 and with 8 decimals.
 */
function TypedAmount({ decimals }: { decimals: number }) {
  const [raw, setRaw] = useState('')
  // The separators follow the main currency, so switching it changes how the field reads while the
  // raw amount stays the same.
  const marks = amountSeparators(useMainCurrencyCode())
  const display = formatAmountDisplay(raw, marks)
  return (
    <Sample title={`An amount typed with ${decimals} decimals`}>
      <TriedField
        label={`typed with ${decimals} decimals`}
        value={display}
        onChangeText={(text) => setRaw(displayAmountToRaw(text, marks, decimals, raw))}
        inputMode="decimal"
      />
      <Results of={{ raw }} />
    </Sample>
  )
}
