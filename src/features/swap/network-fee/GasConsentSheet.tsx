import { useTranslation } from '@/i18n'
import { WarningIcon } from '@/icons'
import { AlertModal, SHEET_ICON_INNER_SIZE, SheetIconBadge } from '@/ui'
import { colors } from '@/ui/tokens'

type GasConsentSheetProps = {
  isOpen: boolean
  /** With its unit. */
  amount: string
  describe?: (amount: string) => string
  onAccept: () => void
  onDecline: () => void
}

export function GasConsentSheet({ isOpen, amount, describe, onAccept, onDecline }: GasConsentSheetProps) {
  const { t } = useTranslation()
  return (
    <AlertModal
      open={isOpen}
      onOpenChange={(open) => !open && onDecline()}
      icon={
        <SheetIconBadge backgroundColor={colors.accentTransparent.yellow} inset>
          <WarningIcon size={SHEET_ICON_INNER_SIZE} color={colors.accent.yellow} />
        </SheetIconBadge>
      }
      heading={t('send.paymentDetails.networkFee')}
      body={describe ? describe(amount) : t('swap.networkFeeInfo.body', { amount })}
      primary={{ label: t('swap.gasConsent.continue'), onPress: onAccept }}
      secondary={{ label: t('swap.gasConsent.cancel'), onPress: onDecline }}
    />
  )
}
