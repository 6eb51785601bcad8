/*
 * Lays out gallery pages as a scrolling column of titled groups, with rows that wrap where the
 * width runs out.
 */
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

export function Samples({ children }: { children: ReactNode }) {
  // With "handled", a tap on a button reaches it while the keyboard is open, instead of only
  // closing the keyboard.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  )
}

export function Sample({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={{ gap: 8 }}>
      <Text {...typographyStyles.caption1Regular} color="$textTertiary">
        {title}
      </Text>
      {children}
    </View>
  )
}

/** States of one thing, one after the other as the width allows. */
export function SideBySide({ children }: { children: ReactNode }) {
  return <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 }}>{children}</View>
}
