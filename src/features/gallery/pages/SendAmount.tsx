/*
 * Draws the amount section of a send in eight situations, taken from a table of amounts,
 * currencies and flows. Each row becomes a sample with its own editable amount, while one payment
 * details modal is shared by the page. A last sample opens the screen for a sender without a
 * balance, whose back and deposit actions both just close it.
 */
import { useState, type ComponentProps } from 'react'
import { STATIC_TOKENS, supportedTokenToOption, type TokenOption } from '@/api'
import type { CryptoWalletRecipient } from '@/features/recipients'
import { PaymentDetailsModal, SendAmountHints, SendAmountSection, SendNoBalance } from '@/features/send/amount'
import { PageInFront } from '@/ui'
import { FullScreen } from '../FullScreen'
import { Sample, Samples } from '../Samples'

/**
 * Balance and price come after the spread, so they win over what the option carries. Leaving out
 * the price writes undefined over it. The index must exist in STATIC_TOKENS, as the assertion
 * checks nothing at run time.
 */
const held = (at: number, balance: string, usdPrice?: string): TokenOption => ({ ...supportedTokenToOption(STATIC_TOKENS[at]!), balance, usdPrice })
const dollars = held(0, '1250.50', '1')
const euros = held(1, '200')
const sol = held(2, '2', '150')
/**
 * Copies the third static token and replaces its id, token and symbol; the other fields stay as
 * they were.
 */
const unpriced: TokenOption = { ...held(2, '40'), id: 'pebble', token: 'PEBBLE', symbol: 'PEBBLE' }
const wallet: CryptoWalletRecipient = { kind: 'cryptoWallet', id: 'cold', title: 'The cold wallet in the drawer of my desk', subtitle: '', address: '' }

type Section = ComponentProps<typeof SendAmountSection>

/**
 * The keys serve as title and React key, so they must differ. The two SOL rows sit close to the
 * whole balance: 1.9995 of 2 leaves 0.0005, and 0.0001 of 0.0005 leaves 0.0004.
 */
const LINES: Record<string, Pick<Section, 'amount' | 'currency' | 'flow'> & Partial<Section>> = {
  'To a friend': { amount: '', currency: dollars, flow: 'contactCrypto' },
  'A token, with its value': { amount: '1.5', currency: sol, flow: 'cryptoWallet' },
  'A token without a price': { amount: '5', currency: unpriced, flow: 'cryptoWallet' },
  'SOL that has to stay': { amount: '1.9995', currency: sol, flow: 'cryptoWallet' },
  'SOL that cannot leave': { amount: '0.0001', currency: { ...sol, balance: '0.0005' }, flow: 'cryptoWallet' },
  'To a bank, with costs to open': { amount: '1250.5', currency: dollars, flow: 'bankAccount', receiverGetsOverride: '€1,152.26' },
  'To a bank, while the price is on its way': { amount: '1250.5', currency: dollars, flow: 'bankAccount', isQuoteLoading: true },
  'To the card, through an exchange without a price': { amount: '10000000', currency: euros, flow: 'card', quoteUnavailable: true },
}

/** The amount of a send, with each line beneath it. */
export default function SendAmount() {
  // Opened by the one row that has a receiverGetsOverride; the others pass undefined as
  // onFeeInfoPress. The modal's figures are fixed and match that row: 1250.5 and €1,152.26.
  const [showsCosts, setShowsCosts] = useState(false)
  return (
    <Samples>
      {/* In front, each of them would want the keyboard. */}
      <PageInFront value={false}>
        {Object.entries(LINES).map(([name, section]) => (
          <Typed key={name} name={name} {...section} onFeeInfoPress={section.receiverGetsOverride ? () => setShowsCosts(true) : undefined} />
        ))}
      </PageInFront>
      <Sample title="Nothing to send">
        <FullScreen name="Open">
          {(close) => <SendNoBalance title={wallet.title} subtitle="7xKXtg...sgAsU9pQ" recipient={wallet} onBack={close} onDeposit={close} />}
        </FullScreen>
      </Sample>
      <PaymentDetailsModal
        open={showsCosts}
        onOpenChange={setShowsCosts}
        subtitle="Bank and partner fees apply to this transfer"
        rows={[
          { label: 'You send', value: '$1,250.50' },
          { label: 'Recipient receives', value: '€1,152.26' },
        ]}
      />
    </Samples>
  )
}

/**
 * The given amount is just the starting value, and later edits live in the state here. Hints show
 * while the text is empty, so '0' hides them too. A hint writes through the same setter as the
 * section, and so removes the hints.
 */
function Typed({ name, amount: first, ...section }: Omit<Section, 'onAmountChange'> & { name: string }) {
  const [amount, setAmount] = useState(first)
  return (
    <Sample title={name}>
      <SendAmountSection {...section} amount={amount} onAmountChange={setAmount} />
      {!amount && <SendAmountHints currency={section.currency} onAmountChange={setAmount} />}
    </Sample>
  )
}
