/*
 * Opens the recipient drawer on made-up recipients and on the signed-in user's saved and recent
 * ones. A button press puts its recipient into state, and the drawer is open for as long as there
 * is one. Changes made in the drawer come back into that state, while deleting and editing are
 * only reported as a line of text.
 */
import { useState } from 'react'
import { useContactsOverview } from '@/api'
import { contactsOverviewToSections, contactsRecentToGroups, cryptoWalletRecipientFromAddress, RecipientDetailsDrawer, type SendRecipient } from '@/features/recipients'
import { createEmptyAddBankRecipientDraft, draftToRecipientFromAddBank } from '@/features/recipients/bank'
import { Button, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

const ADDRESS = '7xKXtg2CW87d97TXJSDpbD5jBkheTqA83TZRuJosgAsU'

/**
 * Made by the same conversion as an account from the form, so the sample has the fields such a
 * recipient really gets. It runs once, when the module loads.
 */
const account = draftToRecipientFromAddBank({
  ...createEmptyAddBankRecipientDraft(),
  countryCode: 'DE',
  iban: 'DE89370400440532013000',
  firstName: 'Lena',
  lastName: 'Hoffmann',
  email: 'lena@example.com',
})

/**
 * The keys become the button labels. The US account starts as a copy of the German one, so a field
 * it doesn't override keeps the German value; it needs an id of its own, because buttons are keyed
 * by id and changes are matched by it.
 */
const samples: Record<string, SendRecipient> = {
  'a friend with a long name': {
    id: 'f1',
    kind: 'friend',
    title: 'Konstantinos Papadopoulos-Georgiou',
    subtitle: '@konstantinos_papadopoulos',
    channel: 'crypto',
    initials: 'KP',
    tag: '@konstantinos_papadopoulos',
  },
  'an address': cryptoWalletRecipientFromAddress(ADDRESS, 'Send to solana address'),
  'an IBAN typed in': account,
  'a US account typed in': {
    ...account,
    id: 'bank-new-2',
    title: 'Acme Inc',
    fullName: 'Acme Inc',
    countryCode: 'US',
    iban: '',
    accountNumber: '123456789012',
    achRoutingNumber: '021000021',
    accountHolderType: 'company',
    email: '',
  },
}

/** The host's part: it owns the recipient. Who is signed in finds their own contacts, too. */
export default function RecipientDetails() {
  const { data: contacts } = useContactsOverview()
  // Saved lists friends, wallets and bank accounts in this order. Recent flattens its groups into
  // one row, so ids have to differ across groups there, not just within one.
  const { friends, cryptoWallets, bankAccounts } = contactsOverviewToSections(contacts)
  // A change from the drawer is taken only if its id is still the one shown. If the drawer was
  // closed meanwhile, current is undefined, no id matches, and it stays closed.
  const [recipient, setRecipient] = useState<SendRecipient>()
  const [last, setLast] = useState('Nothing happened yet')
  // Ignores the flag that onOpenChange passes: the drawer is opened by a button here, so whatever
  // it reports means closing.
  const close = () => setRecipient(undefined)
  return (
    <Samples>
      <Sample title="Anybody">
        <Choices recipients={Object.entries(samples)} onPress={setRecipient} />
      </Sample>
      <Sample title="Saved">
        <Choices recipients={[...friends, ...cryptoWallets, ...bankAccounts].map((one) => [one.title, one])} onPress={setRecipient} />
      </Sample>
      <Sample title="Recent">
        <Choices recipients={contactsRecentToGroups(contacts).flatMap((group) => group.recipients.map((one) => [one.title, one]))} onPress={setRecipient} />
      </Sample>
      <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
        {last}
      </Text>
      <RecipientDetailsDrawer
        recipient={recipient}
        open={recipient !== undefined}
        onOpenChange={close}
        onRecipientChange={(changed) => setRecipient((current) => (current?.id === changed.id ? changed : current))}
        onDelete={() => setLast('Deleted')}
        onEditBankDetails={() => setLast('Edit the details')}
      />
    </Samples>
  )
}

/**
 * Takes pairs of label and recipient, as labels may repeat among contacts while the id, used as
 * key, must not.
 */
const Choices = ({ recipients, onPress }: { recipients: (readonly [string, SendRecipient])[]; onPress: (recipient: SendRecipient) => void }) => (
  <SideBySide>
    {recipients.map(([name, recipient]) => (
      <Button key={recipient.id} size="small" variant="secondary" onPress={() => onPress(recipient)}>
        {name}
      </Button>
    ))}
  </SideBySide>
)
