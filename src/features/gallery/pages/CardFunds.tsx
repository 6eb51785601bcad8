/*
 * Opens the card funds screens for both directions, onto the card and off it, in every state a
 * transfer is given here. The transfers are fixed objects in place of a running one, so a screen
 * stays in its state for as long as it is open. Each way out of a screen calls the close function
 * that FullScreen hands over.
 */
import type { CardRecipient } from '@/features/recipients'
import type { CardTransfer } from '@/features/send'
import { CardFundsScreen, CardFundsSuccess } from '@/features/send/screens'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

const card: CardRecipient = {
  kind: 'card',
  id: 'card-1',
  title: 'ADA BERG',
  subtitle: '•••• 4821',
  lastFour: '4821',
  network: 'visa',
  depositAddress: '7xKXtg2CW87d97TXJSDpbD5jBkheTqA83TZRuJosgAsU',
  collateralBalance: '1234567.89',
  collateralOnHold: '20.5',
}

/**
 * The base the other transfers spread. Its submit resolves at once and changes no field, so
 * sliding through does not turn submitting on.
 */
const atRest: CardTransfer = { submit: () => Promise.resolve('completed'), submitting: false, error: null, isUnknown: false, news: null, added: null, retry: null }
/**
 * Carries an error without a retry; the halfway case adds the retry to this one, so the pair shows
 * the same message with and without it.
 */
const failed: CardTransfer = { ...atRest, error: 'Your money was exchanged to USD and is in your wallet. The card top-up did not complete — try again to finish it.' }

/**
 * The keys serve as button names and React keys, and their order is the order on the page.
 */
const TRANSFERS: Record<string, CardTransfer> = {
  'At rest': atRest,
  'On its way': { ...atRest, submitting: true },
  'Has failed': failed,
  'Has stopped halfway': { ...failed, retry: { draft: { amount: '10', currencyId: 'usdc' }, run: () => Promise.resolve('completed') } },
}

/**
 * Maps a section title to its flow. The const assertion keeps the two literals, which the screens'
 * flow prop needs.
 */
const FLOWS = { 'Onto the card': 'card', 'Off the card': 'cardWithdraw' } as const

/**
 * The "Card not known yet" entry leaves recipient out entirely, where the others pass the shared
 * card.
 */
export default function CardFunds() {
  return (
    <Samples>
      {Object.entries(FLOWS).map(([title, flow]) => (
        <Sample key={flow} title={title}>
          <SideBySide>
            {Object.entries(TRANSFERS).map(([name, transfer]) => (
              <FullScreen key={name} name={name}>
                {(close) => <CardFundsScreen recipient={card} {...{ flow, transfer }} onBack={close} onDeposit={close} onDone={close} />}
              </FullScreen>
            ))}
            <FullScreen name="Card not known yet">
              {(close) => <CardFundsScreen {...{ flow }} transfer={atRest} onBack={close} onDeposit={close} onDone={close} />}
            </FullScreen>
            {[false, true].map((pending) => (
              <FullScreen key={String(pending)} name={pending ? 'Will arrive' : 'Has arrived'}>
                {(close) => <CardFundsSuccess {...{ flow, pending }} amountLabel="$1,234,567.89" onOkay={close} />}
              </FullScreen>
            ))}
          </SideBySide>
        </Sample>
      ))}
    </Samples>
  )
}
