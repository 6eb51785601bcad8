/*
 * Asks people whether they really want to put off the check. The sheet holds no state: its owner
 * keeps `open`, and both buttons close it through onOpenChange, while only the primary one goes on
 * to onLeave.
 */
import { useTranslation } from '@/i18n'
import { UserIcon } from '@/icons'
import { AlertModal, SHEET_ICON_INNER_SIZE, SheetIconBadge } from '@/ui'
import { colors } from '@/ui/tokens'

type ContinueLaterSheetProps = { open: boolean; onOpenChange: (open: boolean) => void; onLeave: () => void }

export function ContinueLaterSheet({ open, onOpenChange, onLeave }: ContinueLaterSheetProps) {
  const { t } = useTranslation()
  const close = () => onOpenChange(false)
  // Closing comes first, because the owner's flag would otherwise stay true and the sheet would
  // still be open if the owner outlives the leaving.
  const leave = () => {
    close()
    onLeave()
  }
  return (
    <AlertModal
      open={open}
      onOpenChange={onOpenChange}
      icon={
        <SheetIconBadge backgroundColor={colors.accent.blue}>
          <UserIcon size={SHEET_ICON_INNER_SIZE} color={colors.text.primary} />
        </SheetIconBadge>
      }
      heading={t('kyc.continueLater.title')}
      body={t('kyc.continueLater.body')}
      primary={{ label: t('kyc.common.continueVerificationLater'), onPress: leave }}
      secondary={{ label: t('kyc.continueLater.keepVerifying'), onPress: close }}
    />
  )
}
