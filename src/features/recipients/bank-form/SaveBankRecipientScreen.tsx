/*
 * Shows the form for a new bank account and, instead of paying, turns the finished draft into a
 * recipient, that into a save request, and sends it.
 */
import { useSaveBankContact } from '@/api'
import { useOnceInFront } from '@/navigation'
import { bankRecipientToSaveDto, draftDisplayName, draftToRecipientFromAddBank, type AddBankRecipientDraft } from '../bank'
import { AddBankRecipientScreen } from './AddBankRecipientScreen'

/** Keeps the account among the contacts, under its holder's name. */
export function SaveBankRecipientScreen({ onBack }: { onBack: () => void }) {
  const { mutateAsync: saveContact, isSuccess } = useSaveBankContact()
  // Leaving depends on the success of the request, not on the end of save, so a draft that yields
  // no request leaves the form open.
  useOnceInFront(isSuccess, onBack)

  const save = async (draft: AddBankRecipientDraft) => {
    const request = bankRecipientToSaveDto(draftToRecipientFromAddBank(draft), draftDisplayName(draft))
    if (request) await saveContact(request)
  }
  return <AddBankRecipientScreen onBack={onBack} onContinue={save} />
}
