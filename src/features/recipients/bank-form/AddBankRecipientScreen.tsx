/*
 * Runs the form for a bank recipient and leaves the saving to the host. The fields edit one draft,
 * the resolver judges it, and a valid one goes to `onContinue`; if that fails, an alert tells why
 * above the unchanged form. Success closes nothing here, so moving on is up to the host.
 */
import { useState } from 'react'
import { backendWords } from '@/failures'
import { useTranslation } from '@/i18n'
import { AlertModal } from '@/ui'
import { Form, useForm } from '@/ui/form'
import { addBankRecipientResolver, createEmptyAddBankRecipientDraft, type AddBankRecipientDraft } from '../bank'
import { BankFields } from './BankFields'
import { BankFormFrame } from './BankFormFrame'

type AddBankRecipientScreenProps = {
  onBack: () => void
  /** Gets a valid draft. If it is rejected, the screen tells why and keeps everything. */
  onContinue: (draft: AddBankRecipientDraft) => unknown
  /**
   * Starting values for the form, which otherwise begins with an empty draft.
   */
  initialDraft?: AddBankRecipientDraft
  title?: string
  continueLabel?: string
}

export function AddBankRecipientScreen({ onBack, onContinue, initialDraft, title, continueLabel }: AddBankRecipientScreenProps) {
  const { t } = useTranslation()
  const form = useForm<AddBankRecipientDraft>({ defaultValues: initialDraft ?? createEmptyAddBankRecipientDraft(), resolver: addBankRecipientResolver })
  // Kept apart from `reason`, so that closing the alert does not empty its text while it is still
  // in sight.
  const [isRefused, setRefused] = useState(false)
  const [reason, setReason] = useState('')

  // The backend's own words come first, a general sentence stands in when there are none. The
  // reason is set together with the opening, so an earlier one does not show.
  const explain = (error: unknown) => {
    setReason(backendWords(error) ?? t('send.addBankRecipient.saveErrorBody'))
    setRefused(true)
  }
  return (
    <Form form={form} onSubmit={onContinue} onFailure={explain}>
      <BankFormFrame title={title ?? t('send.addBankRecipient.title')} onBack={onBack} submitLabel={continueLabel ?? t('send.addBankRecipient.continue')}>
        <BankFields control={form.control} setValue={form.setValue} />
      </BankFormFrame>
      <AlertModal
        open={isRefused}
        onOpenChange={setRefused}
        tone="warning"
        heading={t('send.addBankRecipient.saveErrorTitle')}
        body={reason}
        primary={{ label: t('send.addRecipient.okay'), onPress: () => setRefused(false) }}
      />
    </Form>
  )
}
