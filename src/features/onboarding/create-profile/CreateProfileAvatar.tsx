/*
 * Shows the round profile picture of the create-profile form as one tap target. It holds no state:
 * the parent passes the picture, the upload flag and the handler. The spinner takes precedence
 * over the picture, and the picture over the placeholder icon. Taps are off during an upload, so a
 * second one cannot be started from here.
 */
import { Image } from 'expo-image'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { PencilIcon, PlusIcon, UserIcon } from '@/icons'
import { TapArea } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'

type CreateProfileAvatarProps = { avatarUrl: string | null; uploading: boolean; onPress: () => void }

export function CreateProfileAvatar({ avatarUrl, uploading, onPress }: CreateProfileAvatarProps) {
  const { t } = useTranslation()
  // The capital letter lets JSX treat this variable as a component.
  const Badge = avatarUrl ? PencilIcon : PlusIcon
  return (
    <TapArea accessibilityLabel={t('profile.changeAvatar.changeAvatarA11y')} disabled={uploading} onPress={onPress}>
      <View style={[styles.circle, !avatarUrl && styles.empty]}>
        {uploading ? (
          <ActivityIndicator color={colors.text.primary} />
        ) : avatarUrl ? (
          <Image source={avatarUrl} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} />
        ) : (
          <UserIcon size={40} color={colors.text.tertiary} />
        )}
      </View>
      <View pointerEvents="none" style={styles.badge}>
        <Disc size={32} color={colors.button.primaryBg}>
          <Badge size={avatarUrl ? 14 : 20} color={colors.button.primaryText} />
        </Disc>
      </View>
    </TapArea>
  )
}

/**
 * The circle clips the picture to its shape; the badge lies outside that view, so it can stick out
 * by 2 points uncut.
 */
const styles = StyleSheet.create({
  circle: { width: 96, height: 96, borderRadius: 48, overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface.transparent },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: colors.text.muted },
  badge: { position: 'absolute', right: -2, bottom: -2 },
})
