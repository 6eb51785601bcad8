/*
 * Draws the round profile button: the picture where there is an address, otherwise the initials on
 * a disc whose color is derived from them.
 */
import { Image } from 'expo-image'
import { useTranslation } from '@/i18n'
import { Text, useSinglePress } from '@/ui'
import { Disc } from '@/ui/Disc'
import { APP_HEADER_CIRCLE_BUTTON_SIZE as SIZE, AppHeaderCircleButton } from '@/ui/header-buttons'
import { avatarBackgroundFor, typographyStyles } from '@/ui/tokens'

export type HomeHeaderAvatarProps = { initials?: string; avatarUrl?: string | null; onPress?: () => void }

export function HomeHeaderAvatar({ initials = '?', avatarUrl, onPress }: HomeHeaderAvatarProps) {
  const { t } = useTranslation()
  // An empty address counts as none, like null. The picture is hidden from screen readers because
  // the button has a label of its own. Only missing initials become "?".
  return (
    <AppHeaderCircleButton accessibilityLabel={t('createProfile.title')} onPress={useSinglePress(onPress)}>
      {avatarUrl ? (
        <Image source={avatarUrl} contentFit="cover" accessible={false} alt="" style={{ width: SIZE, height: SIZE, borderRadius: SIZE / 2 }} />
      ) : (
        <Disc size={SIZE} color={avatarBackgroundFor(initials)}>
          <Text {...typographyStyles.footnoteEmphasized} color="$textPrimary">
            {initials}
          </Text>
        </Disc>
      )}
    </AppHeaderCircleButton>
  )
}
