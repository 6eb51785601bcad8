import { useTranslation } from '@/i18n'
import { AlertModal } from '@/ui'

type ProfileSuccessSheetProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  body: string
  /** Leaves the page. Called once, in whatever way the sheet is closed. */
  onDismiss: () => void
}

/** Ends a page that has done its one thing. */
export function ProfileSuccessSheet({ open, onOpenChange, body, onDismiss }: ProfileSuccessSheetProps) {
  const { t } = useTranslation()
  const close = () => {
    // It can still be pressed while it fades.
    if (!open) return
    onOpenChange(false)
    onDismiss()
  }
  return (
    <AlertModal
      open={open}
      onOpenChange={close}
      tone="success"
      heading={t('profile.common.success')}
      body={body}
      primary={{ label: t('profile.common.done'), onPress: close }}
    />
  )
}
