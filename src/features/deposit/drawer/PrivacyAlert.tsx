/*
 * Shows an alert for as long as the drawer's store holds a privacy note, and leads on to the
 * address that the note names. Dismissing it clears the note and leaves the steps as they are; the
 * primary button also pushes the address step.
 */
import { useTranslation } from '@/i18n'
import { WarningIcon } from '@/icons'
import { AlertModal, SHEET_ICON_INNER_SIZE, SheetIconBadge } from '@/ui'
import { colors } from '@/ui/tokens'
import { dismissDepositPrivacyNote, pushDepositDrawerStep, useDepositDrawerStore } from './drawer-store'

/** Stands before every address, each time. */
export function PrivacyAlert() {
  const { t } = useTranslation()
  const isOpen = useDepositDrawerStore(({ privacyNote }) => privacyNote !== null)
  return (
    <AlertModal
      open={isOpen}
      onOpenChange={dismissDepositPrivacyNote}
      icon={
        <SheetIconBadge backgroundColor={colors.accent.blue}>
          <WarningIcon size={SHEET_ICON_INNER_SIZE} color={colors.text.primary} />
        </SheetIconBadge>
      }
      heading={t('deposit.privacy.title')}
      bodyI18nKey="deposit.privacy.body"
      primary={{ label: t('deposit.privacy.understand'), onPress: goOn }}
    />
  )
}

/**
 * The id is read first, because dismissing sets the note to null. If the note is already gone, no
 * step is pushed.
 */
function goOn() {
  const assetId = useDepositDrawerStore.getState().privacyNote?.assetId
  dismissDepositPrivacyNote()
  if (assetId) pushDepositDrawerStep({ kind: 'cryptoAddress', assetId })
}
