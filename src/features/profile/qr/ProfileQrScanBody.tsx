/*
 * Draws what belongs to the scanner apart from the camera picture: an open frame with a title
 * below it. The camera is not run here. Without the permission, the whole body gives way to an
 * explanation and a button that opens the app's settings.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CameraIcon } from '@/icons'
import { openAppSettings } from '@/platform/links-out'
import { logWarning } from '@/platform/log'
import { Button, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { focalColumn, focalSpace, focalTexts, QR_CONTENT_WIDTH, QR_FOCAL_SIZE } from './focal-square'

type ProfileQrScanBodyProps = { granted: boolean; focalTop: number; title?: string }

/**
 * focalTop and title count only with the permission, since NoCamera centres itself and has its own
 * texts.
 */
export function ProfileQrScanBody({ granted, focalTop, title }: ProfileQrScanBodyProps) {
  const { t } = useTranslation()
  if (!granted) return <NoCamera />
  return (
    <View style={focalColumn}>
      <View style={focalSpace(focalTop)} />
      <View style={frame} />
      <View style={focalTexts}>
        <Text {...typographyStyles.subheadlineRegular} color="$textPrimary" textAlign="center">
          {title ?? t('profile.qr.scanTitle')}
        </Text>
      </View>
    </View>
  )
}

/**
 * Has no background of its own, so that the camera picture stays visible inside the border.
 */
const frame = {
  width: QR_FOCAL_SIZE,
  height: QR_FOCAL_SIZE,
  borderWidth: 3,
  borderColor: colors.text.primary,
  borderRadius: 40,
  // Dims all that lies around it.
  boxShadow: '0px 0px 0px 2000px rgba(0, 0, 0, 0.1)',
} as const

function NoCamera() {
  const { t } = useTranslation()
  // The press does not wait for the promise, so a failure has to be caught here or it would end as
  // an unhandled rejection. It is only logged; the person sees no message.
  const openSettings = () => void openAppSettings().catch((error) => logWarning('[scanner] settings not opened', error))
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', alignSelf: 'center', width: QR_CONTENT_WIDTH, gap: 12 }}>
      <CameraIcon size={48} />
      <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
        {t('profile.qr.noCameraTitle')}
      </Text>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
        {t('profile.qr.noCameraSubtitle')}
      </Text>
      <View style={{ width: '100%' }}>
        <Button fullWidth onPress={openSettings}>
          {t('profile.qr.goToSettings')}
        </Button>
      </View>
    </View>
  )
}
