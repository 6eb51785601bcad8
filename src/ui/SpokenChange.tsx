import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSpokenChange } from '@/platform/spoken-change'

/** Screen readers say what changes in it. `text` is what that comes to. */
export function SpokenChange({ text, children }: { text: string; children: ReactNode }) {
  useSpokenChange(text)
  return <View aria-live="polite">{children}</View>
}
