/*
 * Logs the person out at one press, without a question first, and opens a dialog if that is
 * refused. The failure has a flag of its own, because the row must be free again while the dialog
 * is still open.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { LogoutIcon } from '@/icons'
import { AlertModal } from '@/ui'
import { colors } from '@/ui/tokens'
import { ProfileRow } from '../frame'

/** After a log-out the session's end takes the page away. Until then the row stays busy. */
export function LogOutRow({ onSignOut }: { onSignOut: () => Promise<void> }) {
  const { t } = useTranslation()
  const [isLeaving, setLeaving] = useState(false)
  const [hasFailed, setFailed] = useState(false)
  const signOut = async () => {
    setLeaving(true)
    try {
      await onSignOut()
    } catch {
      // Only a failure frees the row. After a success it stays disabled, so a second log-out can't
      // start before the page goes.
      setLeaving(false)
      setFailed(true)
    }
  }
  return (
    <>
      <ProfileRow
        icon={LogoutIcon}
        iconBackgroundColor={colors.surface.pressed}
        title={t('profile.account.logOut')}
        disabled={isLeaving}
        onPress={() => void signOut()}
      />
      <AlertModal
        open={hasFailed}
        onOpenChange={setFailed}
        tone="warning"
        heading={t('profile.account.logOut')}
        body={t('profile.account.logOutErrorBody')}
        primary={{ label: t('profile.common.done'), onPress: () => setFailed(false) }}
      />
    </>
  )
}
