/*
 * Puts the amount field and the balance figures side by side in the states worth comparing. The
 * currency buttons write to the shared main currency store and not to local state, so a press
 * changes the separators that the entries below format and parse with. An entry holds its amount
 * as a raw string: typed text is turned into that string, and the string is formatted again for
 * the field. The balances are separate from this loop and carry a loading flag of their own.
 */
import { useRef, useState } from 'react'
import { InfoIcon } from '@/icons'
import { amountSeparators, displayAmountToRaw, formatAmountDisplay } from '@/money'
import { useMainCurrencyCode, useMainCurrencyStore } from '@/money/main-currency'
import { AmountInputField, BalanceAmount, Button, Text } from '@/ui'
import type { AmountInputFieldProps } from '@/ui/AmountInputField'
import type { FieldHandle } from '@/ui/InputField'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

export default function Amounts() {
  // Read through a hook, so the highlighted button follows the store. The press handler uses
  // getState() instead, because it needs the setter once and no subscription.
  const main = useMainCurrencyCode()
  const [hints, setHints] = useState(0)
  // Null until a field is mounted behind it, which is why the Focus button calls it with an
  // optional chain.
  const first = useRef<FieldHandle>(null)
  return (
    <Samples>
      <SideBySide>
        {(['USD', 'EUR'] as const).map((code) => (
          <Button key={code} size="xs" variant={code === main ? 'primary' : 'secondary'} onPress={() => useMainCurrencyStore.getState().setSelected(code)}>
            {code}
          </Button>
        ))}
        <Button size="xs" variant="tertiary" onPress={() => first.current?.focus()}>
          Focus
        </Button>
      </SideBySide>
      <Sample title={`Hint pressed ${hints} times`}>
        <Entry ref={first} currencySymbol="€" subtext="You have €1,250.80" subtextLeading={<InfoIcon size={16} />} onSubtextPress={() => setHints(hints + 1)} />
      </Sample>
      <Sample title="Symbol before the amount, room for two lines">
        <Entry currencySymbol="$" symbolPosition="before" subtextMinLines={2} autoFocus={false} />
      </Sample>
      <Sample title="Eight decimals and a switch">
        <Entry
          decimals={8}
          currencySymbol="SOL"
          subtext="≈ $180.20"
          secondarySubtext="The network takes a small fee"
          amountTrailing={
            <Button size="xs" variant="secondary">
              USD
            </Button>
          }
          autoFocus={false}
        />
      </Sample>
      <Balances />
    </Samples>
  )
}

function Balances() {
  // Starts as loading, so the first press shows the figures arriving. The rows keep their keys
  // through the switch and are updated in place; the key joins amount and currency because 1234.5
  // occurs twice.
  const [isLoading, setLoading] = useState(true)
  return (
    <Sample title="Balances; nothing moves when they arrive">
      {[
        ['1234.5', 'USD'],
        ['1234.5', 'EUR'],
        ['0.009', 'USD'],
        ['12500', 'JPY'],
        ['98765432109876.54', 'EUR'],
      ].map(([amount = '', currency = '']) => (
        <BalanceAmount key={amount + currency} amount={amount} currency={currency} isLoading={isLoading} />
      ))}
      <Button size="xs" variant="secondary" onPress={() => setLoading(!isLoading)}>
        {isLoading ? 'Let them arrive' : 'Load again'}
      </Button>
    </Sample>
  )
}

/** Plays the screen, which knows what may be typed. */
function Entry({ decimals = 2, ...props }: { decimals?: number } & Omit<AmountInputFieldProps, 'value' | 'onChangeText'>) {
  // The previous raw value goes into the conversion along with the new text, so the result can
  // depend on both. An empty string stands for no input and shows as 'nothing typed'.
  const [raw, setRaw] = useState('')
  // Formatting and parsing must share these marks. With different pairs, "1.234" could be written
  // as a thousand and some and read back as a fraction.
  const marks = amountSeparators(useMainCurrencyCode())
  const display = formatAmountDisplay(raw, marks)
  return (
    <>
      <AmountInputField {...props} value={display} onChangeText={(text) => setRaw(displayAmountToRaw(text, marks, decimals, raw))} />
      <Text {...typographyStyles.caption1Regular} color="$textMuted" textAlign="center">
        {raw || 'nothing typed'}
      </Text>
    </>
  )
}
