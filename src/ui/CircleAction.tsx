import { Pressable } from 'react-native'
import type { IconComponent } from '@/icons'
import { Disc } from './Disc'
import { useSinglePress } from './single-press'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

type CircleActionProps = {
  Icon: IconComponent
  label: string
  /** Without it the action is dimmed. */
  onPress?: () => void
}

/** With its name in one line. */
export const CIRCLE_ACTION_HEIGHT = 80

/** A round button over its name, as wide as its place. */
export function CircleAction({ Icon, label, onPress }: CircleActionProps) {
  const press = useSinglePress(onPress)
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={press}
      style={({ pressed }) => ({ gap: 8, alignItems: 'center', opacity: !onPress ? 0.4 : pressed ? 0.5 : 1 })}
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
