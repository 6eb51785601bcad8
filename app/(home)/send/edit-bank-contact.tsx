/*
 * Edits the bank contact whose id is in the address. Until it is found, a bare shell with the
 * title stands in its place. The page goes back only when contacts are there, none are being
 * fetched and the id is still not among them.
 */
import { useContactsOverview } from '@/api'
import { EditBankContactScreen } from '@/features/recipients/screens'
import { useTranslation } from '@/i18n'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'
import { AppScreenShell } from '@/ui/layout'

export default function EditBankContactRoute() {
  const { t } = useTranslation()
  const goBack = useGoBack()
  const { contactId } = useRouteParams()
  const { data: contacts, isFetching } = useContactsOverview()
  const contact = contacts?.banks?.find(({ id }) => id === contactId)
  // A contact that has just been saved comes with the next answer.
  useOnceInFront(contacts !== undefined && !isFetching && !contact, goBack)
  return contact ? (
    <EditBankContactScreen key={contact.id} contact={contact} onBack={goBack} />
  ) : (
    <AppScreenShell title={t('send.editBankRecipient.title')} onBack={goBack} />
  )
}
