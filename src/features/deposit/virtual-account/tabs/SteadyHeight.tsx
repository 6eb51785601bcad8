import { useState, type ReactNode } from 'react'
import { View } from 'react-native'

/** Takes as much room as it ever did. Otherwise a sheet that is scrolled down would jump under the finger that chose a lower pane. */
export function SteadyHeight({ children }: { children: ReactNode }) {
  const [tallest, setTallest] = useState(0)
  return (
    <View style={{ minHeight: tallest }}>
      <View onLayout={({ nativeEvent }) => setTallest(Math.max(tallest, nativeEvent.layout.height))}>{children}</View>
    </View>
  )
}
