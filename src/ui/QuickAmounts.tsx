import { View } from 'react-native'
import { useWindowSize } from '@/platform/window-size'
import { Button } from './Button'

type QuickAmountsProps = { amounts: readonly { label: string; amount: string }[]; onChoose: (amount: string) => void }

/** Below this width equal buttons would cut their labels. */
const ROOM_FOR_EQUAL = 375

/** Round sums, one tap away. */
export function QuickAmounts({ amounts, onChoose }: QuickAmountsProps) {
  const isNarrow = useWindowSize().width < ROOM_FOR_EQUAL
  return (
    <View style={{ flexDirection: 'row', gap: isNarrow ? 6 : 16 }}>
      {amounts.map(({ label, amount }) => (
        <View key={label} style={{ flexGrow: 1, flexShrink: 1, flexBasis: isNarrow ? 'auto' : 0 }}>
          <Button fullWidth variant="secondary" size="xs" forceState="default" onPress={() => onChoose(amount)}>
            {label}
          </Button>
        </View>
      ))}
    </View>
  )
}
