import type { ReactNode } from 'react'
import { View } from '@tamagui/core'
import { Pressable, type ViewStyle } from 'react-native'
import { SearchEmptyIcon } from '@/icons'
import { SelectedMark } from '../SelectedMark'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'

type PickerOptionRowProps = {
  /** Lists place their rows by this number, so a larger text size must not change it. */
  height: number
  selected: boolean
  onPress: () => void
  children: ReactNode
}

/** One choice in a drawer's list, with its mark at the end. */
export function PickerOptionRow({ height, selected, onPress, children }: PickerOptionRowProps) {
  return (
    <Pressable
      role="button"
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [ROW, { height, backgroundColor: selected || pressed ? colors.surface.transparent : 'transparent' }]}
    >
      {children}
      <SelectedMark selected={selected} />
    </Pressable>
  )
}

const ROW: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%', paddingHorizontal: 12, borderRadius: 20 }

export function PickerEmptyState({ title, subtitle }: { title?: string; subtitle?: string }) {
  return (
    <View width="100%" paddingVertical={32} alignItems="center">
      <SearchEmptyIcon size={40} color={colors.text.muted} />
      {title ? (
        <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" textAlign="center" marginTop={12}>
          {title}
        </Text>
      ) : null}
      {subtitle ? (
        <Text {...typographyStyles.footnoteRegular} color="$textSecondary" textAlign="center">
          {subtitle}
        </Text>
      ) : null}
    </View>
  )
}
