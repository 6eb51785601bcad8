import { View } from 'react-native'
import { colors } from '../tokens/palette'

export function PasscodeDots({ length = 6, filledCount, error = false }: { length?: number; filledCount: number; error?: boolean }) {
  const filled = { backgroundColor: error ? colors.accent.red : colors.text.primary }
  const empty = { backgroundColor: colors.surface.transparent, ...(error && { borderWidth: 1, borderColor: colors.accent.red }) }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 }}>
      {Array.from({ length }, (_, at) => (
        <View key={at} style={[{ width: 20, height: 20, borderRadius: 10 }, at < filledCount ? filled : empty]} />
      ))}
    </View>
  )
}
