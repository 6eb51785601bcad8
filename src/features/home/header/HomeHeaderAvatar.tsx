import { Image, StyleSheet, View } from 'react-native'
import { Text, useSinglePress } from '@/ui'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderCircleButton } from '@/ui/header-buttons'
import { avatarBackgroundFor, typographyStyles } from '@/ui/tokens'

export type HomeHeaderAvatarProps = { initials?: string; avatarUrl?: string | null; onPress?: () => void }

export function HomeHeaderAvatar({ initials = '?', avatarUrl, onPress }: HomeHeaderAvatarProps) {
  return (
    <AppHeaderCircleButton accessibilityLabel="Profile" onPress={useSinglePress(onPress)}>
      {avatarUrl ? (
        <Image source={{ uri: avatarUrl }} resizeMode="cover" style={styles.circle} />
      ) : (
        <View style={[styles.circle, { backgroundColor: avatarBackgroundFor(initials) }]}>
          <Text {...typographyStyles.footnoteEmphasized} color="$textPrimary">
            {initials}
          </Text>
        </View>
      )}
    </AppHeaderCircleButton>
  )
}

const styles = StyleSheet.create({
  circle: {
    width: APP_HEADER_CIRCLE_BUTTON_SIZE,
    height: APP_HEADER_CIRCLE_BUTTON_SIZE,
    borderRadius: APP_HEADER_CIRCLE_BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
