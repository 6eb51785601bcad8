import { useEffect, useState } from 'react'
import { RecipientDetailsDrawer, type SendRecipient } from '@/features/recipients'
import { getSavedRecipientHeaderSubtitle, getSavedRecipientHeaderTitle } from '@/features/recipients/bank'
import { getRentExemptMinLamports } from '../transfer'
import { AmountForm, AmountFormPlaceholder, type AmountFormProps } from './AmountForm'
import { AmountPage } from './AmountPage'
import { SendNoBalance } from './SendNoBalance'
import { useSendCurrencies } from './use-send-currencies'

type SendAmountScreenProps = Omit<AmountFormProps, 'currencies'> & {
  onBack: () => void
  /** Whoever has nothing to send needs money first. */
  onDeposit: () => void
  onRecipientChange: (recipient: SendRecipient) => void
  /** The send has lost its recipient. */
  onRecipientDelete: () => void
  onEditBankDetails: () => void
}

/** The second step of every send: how much of what. */
export function SendAmountScreen({ onBack, onDeposit, onRecipientChange, onRecipientDelete, onEditBankDetails, ...form }: SendAmountScreenProps) {
  const { recipient, flow } = form
  const currencies = useSendCurrencies(recipient, flow)
  const [showsDetails, setShowsDetails] = useState(false)
  // Asked early, so that it is known once somebody types an amount of SOL.
  useEffect(() => void getRentExemptMinLamports(), [])

  const title = getSavedRecipientHeaderTitle(recipient)
  const header = { title, subtitle: subtitleOf(recipient), recipient, onBack }
  if (currencies?.length === 0) return <SendNoBalance {...header} onDeposit={onDeposit} />
  return (
    <>
      <AmountPage {...header} onRecipientPress={recipient.kind === 'card' ? undefined : () => setShowsDetails(true)}>
        {currencies ? <AmountForm {...form} currencies={currencies} /> : <AmountFormPlaceholder />}
      </AmountPage>
      <RecipientDetailsDrawer
        recipient={recipient}
        open={showsDetails}
        onOpenChange={setShowsDetails}
        onRecipientChange={onRecipientChange}
        onDelete={() => (recipient.kind === 'bankAccount' ? onRecipientDelete() : onRecipientChange({ ...recipient, contactId: undefined }))}
        onEditBankDetails={() => {
          setShowsDetails(false)
          onEditBankDetails()
        }}
      />
    </>
  )
}

const subtitleOf = (recipient: SendRecipient) =>
  recipient.kind === 'cryptoWallet' ? `${recipient.address.slice(0, 6)}...${recipient.address.slice(-4)}` : getSavedRecipientHeaderSubtitle(recipient)
