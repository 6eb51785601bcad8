/*
 * Draws the top row of a page, with a back button on the left and a button for continuing later on
 * the right, each only if its handler is given.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderBackButton, AppHeaderCircleButton } from '@/ui/header-buttons'

export type KycFlowHeaderProps = { onBack?: () => void; onContinueLater?: () => void }

export function KycFlowHeader({ onBack, onContinueLater }: KycFlowHeaderProps) {
  const { t } = useTranslation()
  // The empty View holds the left place when there is no back button; without it, space-between
  // would move the other button to the left.
  return (
    <View style={{ width: '100%', minHeight: APP_HEADER_CIRCLE_BUTTON_SIZE, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
      {onBack ? <AppHeaderBackButton label={t('kyc.common.back')} onPress={onBack} /> : <View />}
      {onContinueLater && <AppHeaderCircleButton label={t('kyc.common.continueLater')} onPress={onContinueLater} />}
    </View>
  )
}
