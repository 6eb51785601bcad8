/*
 * Shows a person's picture with a pencil badge, and name and handle below it. The picture area is
 * one tap target that reports to the parent, which also tells when a change is running. Name and
 * handle each have their own placeholder, so one can appear before the other.
 */
import { Image } from 'expo-image'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { PencilIcon } from '@/icons'
import { Skeleton, TapArea, Text } from '@/ui'
import { InitialsDisc } from '@/ui/avatar/InitialsDisc'
import { Disc } from '@/ui/Disc'
import { avatarBackgroundFor, colors, typographyStyles, type TypographyStyle } from '@/ui/tokens'

type ProfileAvatarHeaderProps = {
  initials: string
  avatarUrl?: string | null
  /** The picture is being changed. */
  loading: boolean
  /** Null: not known yet. */
  name: string | null
  /** Null: not known yet. */
  handle: string | null
  /**
   * Called even while `loading`, so the receiver has to cope with a press during a change.
   */
  onAvatarPress: () => void
}

/**
 * The picture's corner radius is derived from it: 72 / 2 = 36 makes a full circle.
 */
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
        <Line text={name} look={typographyStyles.title1Emphasized} color="$textPrimary" />
        <Line text={handle} look={typographyStyles.subheadlineRegular} color="$textSecondary" />
      </View>
    </View>
  )
}

/**
 * Only null brings the placeholder; an empty string counts as known. The bar is 0.7 of the font
 * size, so 14 high for a font size of 20, centred in a box of the full line height to keep the
 * layout from jumping.
 */
type LineProps = { text: string | null; look: TypographyStyle; color: '$textPrimary' | '$textSecondary' }

/** As high while it is not known. */
const Line = ({ text, look, color }: LineProps) =>
  text === null ? (
    <View style={{ height: look.lineHeight, justifyContent: 'center' }}>
      <Skeleton width={120} height={look.fontSize * 0.7} />
    </View>
  ) : (
    <Text {...look} color={color} textAlign="center" numberOfLines={2}>
      {text}
    </Text>
  )

/**
 * Loading wins over a picture: the spinner replaces it until the change is over. Behind the
 * spinner lies the neutral surface if there was a picture, otherwise the colour that belongs to
 * the initials.
 */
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
