import { usePathname, useRouter } from 'expo-router'
import { useCallback, useState, type ReactElement } from 'react'
import { useDueKycApproved } from '@/api'
import { useTranslation } from '@/i18n'
import { IdentityIcon } from '@/icons'
import { AlertModal, SHEET_ICON_INNER_SIZE, SheetIconBadge } from '@/ui'
import { colors } from '@/ui/tokens'

export type KycGate = {
  /** Acts at once for an approved person. Anybody else is asked to the identity check, and the action is forgotten. */
  guard: (action: () => void) => void
  /** Nobody knows yet whether the person is approved. Whoever acts now is asked to the check all the same. */
  isLoading: boolean
  /** For the screen to draw. */
  drawer: ReactElement
}

/** What needs the due check. Without `enabled` nobody is asked whether it is done. */
export function useKycGate(enabled = true): KycGate {
  const { approved, isLoading } = useDueKycApproved(enabled)
  const [isOpen, setIsOpen] = useState(false)
  // The answer may come late, and then there is nothing left to verify.
  if (isOpen && approved) setIsOpen(false)
  return {
    guard: useCallback((action) => (approved ? action() : setIsOpen(true)), [approved]),
    isLoading,
    drawer: <KycGateSheet open={isOpen} onOpenChange={setIsOpen} />,
  }
}

function KycGateSheet({ open, onOpenChange }: { open: boolean; onOpenChange: (open: boolean) => void }) {
  const { t } = useTranslation()
  const router = useRouter()
  const returnTo = usePathname()
  const close = () => onOpenChange(false)
  const openCheck = () => {
    close()
    router.push({ pathname: '/profile/account/kyc-due', params: { returnTo } })
  }
  return (
    <AlertModal
      open={open}
      onOpenChange={onOpenChange}
      icon={
        <SheetIconBadge backgroundColor={colors.accent.orange}>
          <IdentityIcon size={SHEET_ICON_INNER_SIZE} color={colors.text.primary} />
        </SheetIconBadge>
      }
      heading={t('kycGate.title')}
      body={t('kycGate.description')}
      primary={{ label: t('kycGate.cta'), onPress: openCheck }}
      secondary={{ label: t('kycGate.close'), onPress: close }}
    />
  )
}
