/*
 * Draws an icon in a disc with its label beneath, and takes its state from whether a press handler
 * was given. Without one it is disabled and drawn at 0.4 opacity; with one it fades to 0.5 while
 * held. The visible label is hidden from screen readers, since the `Pressable` already carries it
 * as its name.
 */
import { Pressable } from 'react-native'
import type { IconComponent } from '@/icons'
import { Text, useSinglePress } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'

type CircleActionProps = {
  Icon: IconComponent
  label: string
  /** Without it the action is dimmed. */
  onPress?: () => void
}

/** A round button over its name. */
export function CircleAction({ Icon, label, onPress }: CircleActionProps) {
  // Called even without a handler, since hooks must run in the same order on each render.
  const press = useSinglePress(onPress)
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={press}
      style={({ pressed }) => ({ width: 114, gap: 8, alignItems: 'center', opacity: !onPress ? 0.4 : pressed ? 0.5 : 1 })}
    >
      <Disc size={52} color={colors.surface.transparent}>
        <Icon size={32} />
      </Disc>
      <Text {...typographyStyles.footnoteMedium} color="$textSecondary" numberOfLines={1} aria-hidden>
        {label}
      </Text>
    </Pressable>
  )
}
