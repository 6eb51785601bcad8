import { createContext, use, type ReactNode } from 'react'
import { View } from 'react-native'
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler'

export const SheetDragContext = createContext<PanGesture | null>(null)

/** A drag that starts on its children moves the sheet around them. */
export function SheetDragHandle({ children }: { children: ReactNode }) {
  const pan = use(SheetDragContext)
  if (!pan) return children
  return (
    <GestureDetector gesture={pan}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  )
}
