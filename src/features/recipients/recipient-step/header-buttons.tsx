/*
 * Provides the two round icon buttons of the recipient header. Each shows an icon alone, so its
 * translated label is what a screen reader has to go by.
 */
import { useTranslation } from '@/i18n'
import { PlusIcon, ScanIcon } from '@/icons'
import { useSinglePress } from '@/ui'
import { APP_HEADER_ICON_SIZE, AppHeaderCircleButton } from '@/ui/header-buttons'
import { colors } from '@/ui/tokens'

export function RecipientAddButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  // useSinglePress is a hook called within the JSX, so this return must stay unconditional.
  return (
    <AppHeaderCircleButton accessibilityLabel={t('send.addRecipient.title')} onPress={useSinglePress(onPress)}>
      <PlusIcon size={APP_HEADER_ICON_SIZE} color={colors.text.tertiary} />
    </AppHeaderCircleButton>
  )
}

export function RecipientScanButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <AppHeaderCircleButton accessibilityLabel={t('send.recipient.scan')} onPress={useSinglePress(onPress)}>
      <ScanIcon size={APP_HEADER_ICON_SIZE} color={colors.text.tertiary} />
    </AppHeaderCircleButton>
  )
}
