import type { ReactNode } from 'react'
import { Pressable, View, type ViewStyle } from 'react-native'
import { SearchEmptyIcon } from '@/icons'
import { EmptyState } from '../EmptyState'
import { SelectedMark } from '../SelectedMark'
import { colors } from '../tokens/palette'
import { TwoLines } from '../TwoLines'

type PickerOptionRowProps = {
  /** Lists place their rows by this number, so a larger text size must not change it. */
  height: number
  selected: boolean
  /** One of several that can be chosen together. */
  multiple?: boolean
  onPress: () => void
  children: ReactNode
}

/** One choice in a drawer's list, with its mark at the end. */
export function PickerOptionRow({ height, selected, multiple = false, onPress, children }: PickerOptionRowProps) {
  return (
    <Pressable
      role={multiple ? 'checkbox' : 'radio'}
      aria-checked={selected}
      onPress={onPress}
      style={({ pressed }) => [ROW, { height, backgroundColor: selected || pressed ? colors.surface.transparent : 'transparent' }]}
    >
      {children}
      <SelectedMark selected={selected} />
    </Pressable>
  )
}

const ROW: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%', paddingHorizontal: 12, borderRadius: 20 }

type PickerDetailedRowProps = Omit<PickerOptionRowProps, 'children'> & { icon: ReactNode; title: string; detail: string }

/** A choice with a picture, 40 wide at most, and a second line. */
export const PickerDetailedRow = ({ icon, title, detail, ...row }: PickerDetailedRowProps) => (
  <PickerOptionRow {...row}>
    <View style={PICTURE}>{icon}</View>
    <TwoLines upper={title} lower={detail} />
  </PickerOptionRow>
)

/** Titles stand in line beside a choice without a picture, too. */
const PICTURE = { width: 40, height: 40, flexShrink: 0 } as const

export const PickerEmptyState = ({ title = '', subtitle }: { title?: string; subtitle?: string }) => (
  <EmptyState icon={<SearchEmptyIcon size={40} color={colors.text.muted} />} title={title} description={subtitle} pt={32} pb={32} descriptionGap={0} />
)
