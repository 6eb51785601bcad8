/*
 * Draws the row that offers a bank account as the recipient; it keeps no state and leaves it to
 * the screen what a press does.
 */
import { useTranslation } from '@/i18n'
import { BankBuildingIcon } from '@/icons'
import { IconTile, SettingsRow } from '@/ui/settings'
import { colors } from '@/ui/tokens'

export function RecipientBankAccountAction({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <SettingsRow
      icon={
        <IconTile backgroundColor={colors.accent.orange}>
          <BankBuildingIcon />
        </IconTile>
      }
      title={t('send.recipient.bankAccount.title')}
      subtitle={t('send.recipient.bankAccount.subtitle')}
      onPress={onPress}
    />
  )
}
