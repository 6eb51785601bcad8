/*
 * Edits the bank account held in the send session, using the form for adding one with other labels
 * and the present details filled in. If the session holds no bank account, it draws nothing and
 * goes back.
 */
import { applyDraftToBankRecipient, bankRecipientToDraft } from '@/features/recipients/bank'
import { AddBankRecipientScreen } from '@/features/recipients/screens'
import { useSendSessionStore } from '@/features/send'
import { useTranslation } from '@/i18n'
import { useGoBack, useOnceInFront } from '@/navigation'

export default function EditBankRecipientRoute() {
  const { t } = useTranslation()
  const goBack = useGoBack()
  const { recipient, updateRecipient } = useSendSessionStore()
  const account = recipient?.kind === 'bankAccount' ? recipient : undefined
  useOnceInFront(!account, goBack)
  if (!account) return null
  return (
    <AddBankRecipientScreen
      key={account.id}
      title={t('send.editBankRecipient.title')}
      continueLabel={t('send.editBankRecipient.save')}
      initialDraft={bankRecipientToDraft(account)}
      onBack={goBack}
      onContinue={(draft) => {
        // Stored before going back, so the session already holds the change when the page beneath
        // shows again.
        updateRecipient(applyDraftToBankRecipient(account, draft))
        goBack()
      }}
    />
  )
}
