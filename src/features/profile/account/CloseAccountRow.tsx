/*
 * Offers to close the account, asks first, and tells of a failure. One state drives both dialogs,
 * so the question and the error can't be open together. A press on the row opens the question, its
 * confirmation runs the caller's action, and a rejection swaps the question for the error.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { TrashIcon } from '@/icons'
import { confirmOwner } from '@/session'
import { AlertModal } from '@/ui'
import { colors } from '@/ui/tokens'
import { ProfileRow } from '../frame'

/**
 * "asking" and "under way" both show the question, the second with a busy button.
 */
type Closing = 'not begun' | 'asking' | 'under way' | 'failed'

/** Once the account is closed, the session's end takes the page away. Until then the sheet stays busy. */
export function CloseAccountRow({ onCloseAccount }: { onCloseAccount: () => Promise<void> }) {
  const { t } = useTranslation()
  const [closing, setClosing] = useState<Closing>('not begun')
  const forget = () => setClosing('not begun')
  const close = async () => {
    // If the owner is not confirmed, nothing is sent and the question stays open for another try.
    if (!confirmOwner()) return
    setClosing('under way')
    try {
      // Success sets no state on purpose: going back to "not begun" would close the question while
      // the session is still ending.
      await onCloseAccount()
    } catch {
      setClosing('failed')
    }
  }
  const isUnderWay = closing === 'under way'
  return (
    <>
      <ProfileRow
        icon={TrashIcon}
        iconBackgroundColor={colors.accent.red}
        destructive
        title={t('profile.account.closeAccount')}
        subtitle={t('profile.account.closeAccountSubtitle')}
        onPress={() => setClosing('asking')}
      />
      <AlertModal
        open={closing === 'asking' || isUnderWay}
        onOpenChange={() => !isUnderWay && forget()}
        tone="destructive"
        heading={t('profile.account.closeAccountConfirmTitle')}
        bodyParagraphs={[t('profile.account.closeAccountFundsWarning'), t('profile.account.closeAccountConfirmBody')]}
        primary={{ label: t('profile.account.closeAccountConfirm'), loading: isUnderWay, onPress: () => void close() }}
        secondary={{ label: t('profile.common.cancel'), onPress: forget }}
      />
      <AlertModal
        open={closing === 'failed'}
        onOpenChange={forget}
        tone="warning"
        heading={t('profile.account.closeAccount')}
        body={t('profile.account.closeAccountErrorBody')}
        primary={{ label: t('profile.common.done'), onPress: forget }}
      />
    </>
  )
}
