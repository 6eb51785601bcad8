/*
 * Makes its children one pressable that screen readers announce as a switch; the owner keeps isOn,
 * and a press only calls onPress, unless it is disabled.
 */
import type { ReactNode } from 'react'
import { Pressable, type ViewStyle } from 'react-native'

export type SwitchAreaProps = {
  isOn: boolean
  disabled: boolean
  name?: string
  onPress: () => void
  style: ViewStyle
  children: ReactNode
}

export const SwitchArea = ({ isOn, disabled, name, onPress, style, children }: SwitchAreaProps) => (
  <Pressable role="switch" aria-label={name} aria-checked={isOn} aria-disabled={disabled} disabled={disabled} onPress={onPress} style={style}>
    {children}
  </Pressable>
)
