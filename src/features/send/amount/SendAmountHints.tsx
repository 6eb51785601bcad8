import { StyleSheet, View } from 'react-native'
import type { TokenOption } from '@/api'
import { formatSendAmountHint } from '@/money'
import { useDisplayCurrency } from '@/money/main-currency'
import { Button } from '@/ui'
import { FIAT_AMOUNT_HINTS, resolveHintAmountInput, type AmountEntryMode } from '../session'

type SendAmountHintsProps = { currency: TokenOption; entryMode?: AmountEntryMode; onAmountChange: (amount: string) => void }

/** Round sums of money, one tap away. Nothing where nobody knows what the currency is worth. */
export function SendAmountHints({ currency, entryMode = 'fiat', onAmountChange }: SendAmountHintsProps) {
  const display = useDisplayCurrency()
  const code = currency.kind === 'fiat' ? currency.currencyCode : display.code
  const hints = FIAT_AMOUNT_HINTS.map((hint) => ({ hint, amount: resolveHintAmountInput(hint, currency, entryMode, display) }))
  return (
    <View style={styles.row}>
      {hints.map(
        ({ hint, amount }) =>
          amount && (
            <View key={hint} style={styles.hint}>
              <Button fullWidth variant="secondary" size="xs" forceState="default" onPress={() => onAmountChange(amount)}>
                {formatSendAmountHint(hint, code)}
              </Button>
            </View>
          ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  hint: { flex: 1 },
})
