/*
 * Tells the person that the camera is denied and offers the app's settings or going on later.
 * Nothing here watches for a changed permission; leaving the page is up to the caller's callbacks.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CameraIcon } from '@/icons'
import { openAppSettings } from '@/platform/links-out'
import { logWarning } from '@/platform/log'
import { Button } from '@/ui'
import { KYC_HERO_GLYPH_SIZE, KycFlowLayout, KycHero } from '../frame'

type KycCameraDeniedScreenProps = { onBack: () => void; onLater: () => void }

export function KycCameraDeniedScreen({ onBack, onLater }: KycCameraDeniedScreenProps) {
  const { t } = useTranslation()
  // Settings that don't open leave only a warning in the log. The page stays as it is, so the
  // button can be pressed again.
  const openSettings = () => void openAppSettings().catch((error) => logWarning('[kyc] settings not opened', error))
  return (
    <KycFlowLayout
      onBack={onBack}
      footer={
        <View style={{ gap: 12 }}>
          <Button fullWidth variant="secondary" onPress={onLater}>
            {t('kyc.common.continueVerificationLater')}
          </Button>
          <Button fullWidth onPress={openSettings}>
            {t('kyc.cameraDenied.openSettings')}
          </Button>
        </View>
      }
    >
      <View style={{ flexGrow: 1, justifyContent: 'center' }}>
        <KycHero icon={<CameraIcon size={KYC_HERO_GLYPH_SIZE} />} title={t('kyc.cameraDenied.title')} subtitle={t('kyc.cameraDenied.subtitle')} />
      </View>
    </KycFlowLayout>
  )
}
