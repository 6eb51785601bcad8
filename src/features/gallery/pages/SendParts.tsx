/*
 * Draws the currency picker, the payment details modal and the bank transfer review with fixed
 * data. Currencies are built once at the top, and the tables below them describe the variants,
 * with the key of a row as its title. Pickers keep their selection and details keep their open
 * state in small wrappers, so samples do not affect each other. The reviews open full screen, and
 * going back or continuing closes them without sending anything.
 */
import { useState } from 'react'
import { STATIC_TOKENS, supportedTokenToOption, type TokenOption } from '@/api'
import { PaymentDetailsModal, type PaymentDetail } from '@/features/send/amount/payment-details'
import type { BankAccountRecipient } from '@/features/recipients'
import { SendCurrencyPicker } from '@/features/send/currency-picker'
import { BankTransferReviewPage } from '@/features/send/review'
import { StackIcon } from '@/icons'
import { Button } from '@/ui'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Takes a static token or a literal of the same shape. The balance is set after the spread and
 * stays a string, so '123456789.123456' keeps its digits.
 */
const held = (token: Parameters<typeof supportedTokenToOption>[0], balance: string): TokenOption => ({ ...supportedTokenToOption(token), balance })

const money = [held(STATIC_TOKENS[0]!, '1250.8'), held(STATIC_TOKENS[1]!, '12345678.91')]
/**
 * Two named tokens and twelve numbered ones, fourteen together, give the list length. The index
 * starts at 0, so the first is T1 with balance '1' and the last T12 with balance '12'.
 */
const tokens = [
  held(STATIC_TOKENS[2]!, '2.083445871'),
  held({ symbol: 'PEBBLE', name: 'Pebble of the long and winding river', decimals: 6 }, '123456789.123456'),
  ...Array.from({ length: 12 }, (_, at) => held({ symbol: `T${at + 1}`, name: `Token ${at + 1}`, decimals: 6 }, String(at + 1))),
]
const gold = held({ symbol: 'GOLD', name: 'Gold', decimals: 6, assetClass: 'metal' }, '0.25')
/**
 * Seventeen options: two of money, fourteen tokens and one metal. This is the list a picker gets
 * unless its row brings its own.
 */
const all = [...money, ...tokens, gold]

/**
 * A row holds just what differs from the defaults in Picker, so an empty one shows those defaults.
 * Its value is where the selection starts, not a fixed choice.
 */
const PICKERS: Record<string, Partial<Parameters<typeof SendCurrencyPicker>[0]>> = {
  'All classes': {},
  'Too much typed': { error: true },
  'A long balance': { value: 'pebble' },
  'One class: no tabs': { currencies: money, value: 'eurc' },
  Locked: { locked: true },
  'In a line, with a text and picture of its own': { inline: true, icon: <StackIcon size={20} />, balanceLabel: 'SOL Balance' },
  'In a line, in error': { inline: true, error: true },
  'No currency that it knows': { value: 'gone' },
  'Nothing to choose': { currencies: [] },
}

/**
 * The order matters: the exchange sample takes the first two rows with slice(0, 2) and so leaves
 * out the fees. The FX fee is 0.35% of 1,234,567.89, which is 4,320.987…, cut to 4,320.98.
 */
const bank: PaymentDetail[] = [
  { label: 'You send', value: '$1,234,567.89' },
  { label: 'Recipient receives', value: '€1,128,459.12' },
  { label: 'Fees', value: '$1' },
  { label: 'FX fee', value: '$4,320.98 (0.35%)' },
]

/**
 * Because of the cast, the compiler does not report a field that this literal leaves out. When the
 * review starts to read another field, add it here by hand.
 */
const workshop = { kind: 'bankAccount', id: 'b', title: 'Workshop', countryCode: 'DE', contactId: 'c', last4: '3000', bankSchema: 'bank_sepa' } as BankAccountRecipient
const typed = {
  kind: 'bankAccount',
  id: 'one-off',
  title: 'Account',
  countryCode: 'US',
  fullName: 'Wilhelmina Featherstonehaugh-Papadopoulou and Daughters',
  accountNumber: '000123456789',
  achRoutingNumber: '021000021',
  transferMethod: 'ach',
  iban: '',
  sortCode: '',
  bicSwift: '',
  email: 'wilhelmina@featherstonehaugh-papadopoulou.example',
} as BankAccountRecipient

/**
 * Kept apart from the priced fields so that the review without a price can use it alone; the other
 * two reviews merge both objects.
 */
const unpriced = { sendAmount: '1234567.89', currency: 'USD', purpose: 'Deposit from Ulvera' }
const priced = { feeAmount: '1', fxFeeAmount: '4320.98', fxMarkupBps: 35, receiverAmount: '1128459.12', receiverCurrency: 'EUR', estimatedArrival: '1-2 business days' }

/**
 * Later fields win in a merge, so the long purpose of the new account replaces the one from
 * unpriced. A problem is given just where the price is missing.
 */
const REVIEWS: Record<string, Pick<Parameters<typeof BankTransferReviewPage>[0], 'recipient' | 'review' | 'problem'>> = {
  'Saved account': { recipient: workshop, review: { ...unpriced, ...priced } },
  'New account': { recipient: typed, review: { ...unpriced, ...priced, purpose: 'Rent of March, April and May, and what was left of the winter' } },
  'No price': { recipient: workshop, review: unpriced, problem: "We can't get a price right now." },
}

/** What the steps of a send are made of, the confirmation aside. */
export default function SendParts() {
  return (
    <Samples>
      {Object.entries(PICKERS).map(([title, props]) => (
        <Sample key={title} title={title}>
          <SideBySide>
            <Picker {...props} />
          </SideBySide>
        </Sample>
      ))}
      <Sample title="Payment details">
        <SideBySide>
          <Details name="Of a payout" subtitle="Bank and partner fees apply to this transfer" rows={bank} />
          <Details name="Of an exchange" subtitle="Your EUR is exchanged to USD before it reaches the card" rows={bank.slice(0, 2)} />
        </SideBySide>
      </Sample>
      <Sample title="Review of a payout">
        <SideBySide>
          {Object.entries(REVIEWS).map(([name, shown]) => (
            <FullScreen key={name} name={name}>
              {(close) => <BankTransferReviewPage {...shown} onBack={close} onContinue={close} />}
            </FullScreen>
          ))}
        </SideBySide>
      </Sample>
    </Samples>
  )
}

/**
 * Takes value out of the props to seed the state, with 'usdc' when a row has none. Left in the
 * props, it would overwrite the state in the final spread and the selection could not change. That
 * spread comes last so that a row wins over the defaults: currencies: [] replaces the full list.
 */
function Picker({ value: first = 'usdc', ...props }: Partial<Parameters<typeof SendCurrencyPicker>[0]>) {
  const [value, setValue] = useState(first)
  return (
    <SendCurrencyPicker
      currencies={all}
      value={value}
      onValueChange={setValue}
      title="Currency"
      searchPlaceholder="Search currency…"
      emptyTitle="No results"
      emptySubtitle="Try a different search"
      tabLabels={{ fiat: 'Fiat', crypto: 'Crypto', metal: 'Precious Metals' }}
      {...props}
    />
  )
}

/**
 * The name labels the button and is kept from the modal, which gets the remaining props.
 */
function Details({ name, ...details }: { name: string; subtitle: string; rows: PaymentDetail[] }) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        {name}
      </Button>
      <PaymentDetailsModal {...details} open={open} onOpenChange={setOpen} />
    </>
  )
}
