import { Image } from 'expo-image'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { PencilIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { InitialsDisc } from '@/ui/avatar/InitialsDisc'
import { Disc } from '@/ui/Disc'
import { avatarBackgroundFor, colors, typographyStyles } from '@/ui/tokens'

type ProfileAvatarHeaderProps = {
  initials: string
  avatarUrl?: string | null
  /** The picture is being changed. */
  loading: boolean
  name: string
  handle: string
  onAvatarPress: () => void
}

const SIZE = 72

export function ProfileAvatarHeader({ name, handle, onAvatarPress, ...avatar }: ProfileAvatarHeaderProps) {
  const { t } = useTranslation()
  return (
    <View style={{ alignItems: 'center', gap: 12 }}>
      <TapArea accessibilityLabel={t('profile.changeAvatar.changeAvatarA11y')} onPress={onAvatarPress}>
        <Avatar {...avatar} />
        <View pointerEvents="none" style={styles.badge}>
          <Disc size={24} color={colors.button.primaryBg}>
            <PencilIcon size={12} color={colors.button.primaryText} />
          </Disc>
        </View>
      </TapArea>
      <View style={{ alignItems: 'center' }}>
        <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
          {name}
        </Text>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
          {handle}
        </Text>
      </View>
    </View>
  )
}

function Avatar({ initials, avatarUrl, loading }: Pick<ProfileAvatarHeaderProps, 'initials' | 'avatarUrl' | 'loading'>) {
  if (!loading && !avatarUrl) return <InitialsDisc initials={initials} size={SIZE} />
  return (
    <Disc size={SIZE} color={avatarUrl ? colors.surface.secondary : avatarBackgroundFor(initials)}>
      {loading ? (
        <ActivityIndicator color={colors.text.primary} />
      ) : (
        <Image source={avatarUrl} contentFit="cover" transition={150} accessible={false} alt="" style={styles.picture} />
      )}
    </Disc>
  )
}

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, borderRadius: SIZE / 2 },
  badge: { position: 'absolute', right: -2, bottom: -2 },
})
