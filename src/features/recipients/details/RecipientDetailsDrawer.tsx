/*
 * Shows one recipient in a bottom drawer and lets a person save, rename or delete it as a contact.
 * The outer component settles whom to draw and whether the drawer is open. Details then merges
 * that recipient with the loaded contacts, remembers which question lies on top, and leaves the
 * changes to useContactChanges, which reports them through the host's onRecipientChange. The
 * recipient is therefore never copied into state here, and the host has to take a change for it to
 * last.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useContactsOverview } from '@/api'
import { useTranslation } from '@/i18n'
import { ContactIcon, TrashIcon } from '@/icons'
import { ActionPanel, AlertModal, BottomDrawer, NameDrawer, SheetBoundary, TouchShield } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { colors } from '@/ui/tokens'
import { getSavedRecipientDrawerTitle, getSavedRecipientRenameValue } from '../bank'
import type { SendRecipient } from '../recipient'
import { DetailsCards } from './DetailsCards'
import { DetailsHeader } from './DetailsHeader'
import { isDeletable, isSavable, withContact } from './saved-record'
import { useContactChanges } from './use-contact-changes'

type RecipientDetailsDrawerProps = {
  /** The host owns it. None closes the drawer, which keeps the last one to have something to draw while it slides away. */
  recipient?: SendRecipient
  /**
   * Counts only together with a recipient: without one the drawer is closed, whatever this says.
   */
  open: boolean
  /**
   * Called with false when the drawer wants to close. It does not close by itself, so the host has
   * to change open or take the recipient away.
   */
  onOpenChange: (open: boolean) => void
  /** May come late: take the change only while the recipient still has the same `id`. */
  onRecipientChange: (recipient: SendRecipient) => void
  /** The person has confirmed it. The drawer has asked to be closed. */
  onDelete: () => void
  /**
   * The header's edit button leads here for a bank account. For a wallet it opens the name drawer
   * instead.
   */
  onEditBankDetails: () => void
}

/** Who somebody is, what went to them, and what can be done with them as a contact. Cards have no details. */
export function RecipientDetailsDrawer({ recipient, open: isWanted, ...host }: RecipientDetailsDrawerProps) {
  const shown = useLastGiven(recipient)
  // Stands after the hook, so that the hook runs on each render, whether or not there is something
  // to draw.
  if (!shown || shown.kind === 'card') return null
  // shown outlives recipient, so isWanted alone is not enough: the drawer would stay up for
  // somebody the host has already let go of.
  const open = isWanted && recipient !== undefined
  return (
    <SheetBoundary record={shown} open={open} onClose={() => host.onOpenChange(false)}>
      <Details recipient={shown} open={open} {...host} />
    </SheetBoundary>
  )
}

/**
 * One value instead of two flags, so the name drawer and the delete question cannot be open
 * together.
 */
type DetailsView = 'details' | 'rename' | 'deleteConfirm'

function Details({ recipient: given, open, onOpenChange, onRecipientChange, onDelete, onEditBankDetails }: RecipientDetailsDrawerProps & { recipient: SendRecipient }) {
  const { t } = useTranslation()
  // The code below works with the merged recipient. A contactId found among the contacts is enough
  // to put "Delete" in place of "Save", even if the host's own copy has none.
  const recipient = withContact(given, useContactsOverview().data)
  const { isBusy, saveFriend, giveName, remove } = useContactChanges(recipient, onRecipientChange)
  const [view, setView] = useState<DetailsView>('details')
  // What is being typed, kept apart from the recipient until it is saved. askForName overwrites it
  // at each opening, so text from a cancelled rename does not come back.
  const [name, setName] = useState('')
  // React allows a component to set its own state while rendering and renders it again at once.
  // Closing thus drops an open question, and the next opening starts with the details. The check
  // of view keeps this from looping.
  if (!open && view !== 'details') setView('details')

  const title = recipient.kind === 'friend' ? recipient.title : getSavedRecipientDrawerTitle(recipient)
  // A wallet without a custom name passes undefined, which the default turns into '', so the input
  // always gets a string.
  const askForName = (suggestion = '') => {
    setName(suggestion)
    setView('rename')
  }
  // A friend already has a name and is saved at once. The others are asked for one first, starting
  // from a wallet's custom name or an account holder's full name, and are saved when giveName gets
  // the answer.
  const save = () => {
    if (recipient.kind === 'friend') saveFriend()
    else askForName(recipient.kind === 'cryptoWallet' ? recipient.customName?.trim() : recipient.kind === 'bankAccount' ? recipient.fullName.trim() : '')
  }

  return (
    <BottomDrawer
      fitContent
      open={open}
      onOpenChange={onOpenChange}
      name={title}
      hero={
        <DetailsHeader
          {...{ recipient, title, isBusy }}
          onEdit={recipient.kind === 'bankAccount' ? onEditBankDetails : () => askForName(getSavedRecipientRenameValue(recipient))}
        />
      }
      overlay={
        <>
          <NameDrawer
            open={open && view === 'rename'}
            title={t(recipient.contactId ? 'send.recipientDetails.renameTitle' : 'send.recipientDetails.enterNameTitle')}
            label={t('send.recipientDetails.nameLabel')}
            placeholder={t('send.recipientDetails.namePlaceholder')}
            saveLabel={t('send.recipientDetails.save')}
            name={name}
            onNameChange={setName}
            onClose={() => setView('details')}
            onSave={() => {
              giveName(name)
              // Closes the name drawer without waiting for the backend. A refusal that comes later
              // does not open it again.
              setView('details')
            }}
          />
          <AlertModal
            open={open && view === 'deleteConfirm'}
            onOpenChange={() => setView('details')}
            heading={t('send.recipientDetails.deleteConfirmTitle')}
            bodyI18nKey="send.recipientDetails.deleteConfirmBody"
            bodyI18nValues={{ name: title }}
            primary={{
              label: t('send.recipientDetails.deleteConfirmAction'),
              // remove goes first, while the host still has the recipient, since closing may make
              // the host drop it. onDelete goes last because hosts are told that closing has been
              // asked for by then. Nothing here waits for the backend. A bank account that was
              // never saved can get here too, as isDeletable accepts any bank account.
              onPress: () => {
                remove()
                onOpenChange(false)
                onDelete()
              },
            }}
            secondary={{ label: t('send.recipientDetails.cancel'), onPress: () => setView('details') }}
          />
        </>
      }
    >
      <View style={{ gap: 16 }}>
        <DetailsCards recipient={recipient} open={open} />
        <View style={{ gap: 12 }}>
          {isSavable(recipient) && (
            <ActionPanel
              icon={<ContactIcon size={24} color={colors.accent.blue} />}
              tone="blue"
              label={t('send.recipientDetails.saveToContacts')}
              disabled={isBusy}
              onPress={save}
            />
          )}
          {isDeletable(recipient) && (
            <ActionPanel
              icon={<TrashIcon size={24} color={colors.accent.red} />}
              tone="red"
              label={t('send.recipientDetails.deleteRecipient')}
              disabled={isBusy}
              onPress={() => setView('deleteConfirm')}
            />
          )}
          {/* Once somebody is saved, "Delete" stands where "Save" stood. */}
          <TouchShield since={String(recipient.contactId)} />
        </View>
      </View>
    </BottomDrawer>
  )
}
