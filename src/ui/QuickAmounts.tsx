/*
 * Lays out buttons of equal width in a row, each of which hands its amount to the parent.
 */
import { View } from 'react-native'
import { Button } from './Button'

/**
 * The label is shown and also serves as key, so labels must differ; onChoose gets the amount.
 */
type QuickAmountsProps = { amounts: readonly { label: string; amount: string }[]; onChoose: (amount: string) => void }

/** Round sums, one tap away. */
export const QuickAmounts = ({ amounts, onChoose }: QuickAmountsProps) => (
  <View style={{ flexDirection: 'row', gap: 16 }}>
    {amounts.map(({ label, amount }) => (
      <View key={label} style={{ flex: 1 }}>
        <Button fullWidth variant="secondary" size="xs" forceState="default" onPress={() => onChoose(amount)}>
          {label}
        </Button>
      </View>
    ))}
  </View>
)
