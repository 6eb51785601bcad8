/*
 * Lets the user choose whom to pay and leads on to the amount step. The contacts are turned into
 * sections and recent groups, while the source in the page's parameters narrows the filters. A
 * choice goes through `select`, which either fills the send session and moves on, or turns to the
 * bank form or the search if the recipient cannot be paid yet. Two drawers, for details and for
 * adding, keep their open state here.
 */
import { useRouter, type Href } from 'expo-router'
import { useEffect, useMemo, useState } from 'react'
import { readFailedAgain, useContactsOverview } from '@/api'
import {
  AddRecipientDrawer,
  contactsOverviewToSections,
  contactsRecentToGroups,
  getRecipientFiltersForContext,
  isNewBankAccount,
  isPayable,
  payableRecord,
  RecipientDetailsDrawer,
  RecipientScreen,
  resolveSendRecipientContext,
  shouldShowBankAccountAction,
  type RecipientToAdd,
  type SendFlow,
  type SendRecipient,
} from '@/features/recipients'
import { useGoBack } from '@/navigation'
import { useSinglePress } from '@/ui'
import { useSendSessionStore } from '../session'
import { useSendSource } from './use-send-source'

/**
 * Typed as a full record, so a further kind of recipient does not compile without its route. The
 * screen and the add drawer both use it.
 */
const ADD_ROUTES: Record<RecipientToAdd, Href> = {
  friends: '/send/add-friend',
  cryptoWallets: '/send/add-wallet-recipient',
  bankAccounts: '/send/add-bank-recipient?mode=save',
}

export function SendRecipientRouteScreen() {
  const router = useRouter()
  const sendSource = useSendSource()
  const context = resolveSendRecipientContext({ sendSource })
  // Fetched but without contacts means that loading failed, and only then is trying again offered.
  const { data: contacts, isFetched } = useContactsOverview()
  const sections = useMemo(() => contacts && contactsOverviewToSections(contacts), [contacts])
  const recentGroups = useMemo(() => contactsRecentToGroups(contacts), [contacts])
  const [detailed, setDetailed] = useState<SendRecipient>()
  const [isAdding, setAdding] = useState(false)
  // Read without subscribing, so changes in the session do not render this screen again.
  const { setSendContext, setSendSource } = useSendSessionStore.getState()

  useEffect(() => setSendSource(sendSource), [setSendSource, sendSource])

  /** Also finds people with their addresses, which recent movements do not tell. */
  const search = (text?: { q: string }) => router.push({ pathname: '/send/search', params: { ...text, ...(sendSource && { sendSource }) } })

  const select = useSinglePress((recipient: SendRecipient, flow: SendFlow) => {
    // Leaves before the session is touched, as there are no details to pay to yet.
    if (isNewBankAccount(recipient)) return router.push('/send/add-bank-recipient')
    // The amount step empties the session when it closes.
    setSendSource(sendSource)
    // Once the contacts are loaded, the recipient is looked up among them; until then it is judged
    // as it was given.
    const payee = sections ? payableRecord(recipient, sections) : recipient
    // The recipient's title becomes the search text, so the user need not type it again.
    if (!isPayable(payee)) return search({ q: payee.title })
    // The payee has to be in the session before the amount step opens.
    setSendContext(payee, flow)
    router.push('/send/amount')
  })

  // Also serves as `onOpenChange` and ignores the value passed to it, since the drawer is opened
  // only by a long press that sets `detailed`.
  const closeDetails = () => setDetailed(undefined)

  return (
    <>
      <RecipientScreen
        sections={sections}
        recentGroups={recentGroups}
        availableFilters={getRecipientFiltersForContext(context)}
        showBankAccountAction={shouldShowBankAccountAction(context)}
        onBack={useGoBack()}
        onSearchPress={() => search()}
        onScanPress={() => router.push('/profile/qr?mode=send')}
        onAddPress={() => setAdding(true)}
        onTryAgain={isFetched && !contacts ? () => void readFailedAgain() : undefined}
        onAddRecipient={(kind) => router.push(ADD_ROUTES[kind])}
        onRecipientSelect={select}
        onRecipientLongPress={setDetailed}
      />
      <RecipientDetailsDrawer
        recipient={detailed}
        open={detailed !== undefined}
        onOpenChange={closeDetails}
        // It may come late, when the drawer is closed or shows somebody else.
        onRecipientChange={(changed) => setDetailed((shown) => (shown?.id === changed.id ? changed : shown))}
        onDelete={closeDetails}
        onEditBankDetails={() => {
          // `detailed` still holds this render's recipient after the call, so the contact's id can
          // be read below.
          closeDetails()
          if (detailed?.contactId) router.push({ pathname: '/send/edit-bank-contact', params: { contactId: detailed.contactId } })
        }}
      />
      <AddRecipientDrawer
        open={isAdding}
        onOpenChange={setAdding}
        onSelect={(kind) => {
          // Closed before leaving, so that the drawer is not open when the user comes back.
          setAdding(false)
          router.push(ADD_ROUTES[kind])
        }}
      />
    </>
  )
}
