/*
 * Lays out home's header, with the avatar on the left and the actions on the right, and hands each
 * side its own props.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { spacingTokens } from '@/ui/tokens'
import { HomeHeaderActions, type HomeHeaderActionsProps } from './HomeHeaderActions'
import { HomeHeaderAvatar, type HomeHeaderAvatarProps } from './HomeHeaderAvatar'

/**
 * Both sides have presses, so the avatar's onPress is renamed to onAvatarPress here and turned
 * back below.
 */
export type HomeHeaderProps = Omit<HomeHeaderAvatarProps, 'onPress'> & HomeHeaderActionsProps & { onAvatarPress?: () => void }

/** Floats over the page, which takes the touches beside its buttons. */
export function HomeHeaderRow({ initials, avatarUrl, onAvatarPress, ...actions }: HomeHeaderProps) {
  const { top } = useSafeAreaInsets()
  // The inset keeps the buttons clear of the status bar: an inset of 47 gives a padding of 59.
  return (
    <View pointerEvents="box-none" style={[styles.row, { paddingTop: top + 12 }]}>
      <HomeHeaderAvatar initials={initials} avatarUrl={avatarUrl} onPress={onAvatarPress} />
      <HomeHeaderActions {...actions} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacingTokens.screenPadding,
    paddingBottom: 4,
  },
})
