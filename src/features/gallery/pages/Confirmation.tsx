/*
 * Opens the send confirmation for two kinds of recipient and lets it run into each ending. The
 * endings are tasks that the confirmation calls itself; they resolve, reject or first report news
 * through the page they are given. No money moves, as each outcome is a promise made on the spot.
 */
import type { News } from '@/features/payments'
import { SendConfirmation } from '@/features/send/screens'
import type { BankAccountRecipient, SendRecipient } from '@/features/recipients'
import { CodedError } from '@/platform/coded-error'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

const bob: SendRecipient = { kind: 'friend', channel: 'crypto', id: 'bob', title: 'Bob Finch', subtitle: '@bob_2', tag: '@bob_2', initials: 'BF' }
/**
 * The cast is there because just some fields are filled in; a field the confirmation newly reads
 * has to be added here by hand.
 */
const bank = { kind: 'bankAccount', id: 'bank', title: 'Workshop', subtitle: 'Germany', countryCode: 'DE', contactId: 'c', last4: '3000' } as BankAccountRecipient

/**
 * Taken from the component's own props, so a change to the task's signature shows up here as a
 * type error.
 */
type Task = Parameters<typeof SendConfirmation>[0]['task']

const later = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/**
 * Called when a task runs, so sentAt is the moment of sending and not of loading the page.
 */
const news = (says: News['says']): News => ({ says, payment: { kind: 'payment', shown: { amount: '$12.50', name: 'Bob Finch' } }, sentAt: Date.now(), isOwn: false })

/**
 * Functions and not ready promises, so a rejection comes into being when someone is there to
 * handle it, and each opening gets a new run. The 3000 ms waits keep the working state in view. A
 * CodedError gives a reason by its code, a plain Error gives none.
 */
const ENDS: Record<string, Task> = {
  'Succeeds at once': () => Promise.resolve('completed'),
  'Is still on its way': () => later(3000).then(() => 'pending'),
  'Fails with a reason': () => Promise.reject(new CodedError('card_topup_swap_pending')),
  'Fails for a reason nobody knows': () => later(3000).then(() => Promise.reject(new Error('no idea'))),
  'Was sent before': (page) => {
    // The news goes out before the promise settles, so the page has heard it by the time the
    // result comes.
    page?.hear?.(news('wentThrough'))
    return Promise.resolve('completed')
  },
  'Stands in the way of another': (page) => {
    // The same news as above, but followed by a rejection: the earlier payment went through and
    // this one did not.
    page?.hear?.(news('wentThrough'))
    return Promise.reject(new CodedError('transfer_already_submitted'))
  },
  'Nobody knows how it ended': (page) => {
    page?.hear?.(news('unknown'))
    return Promise.reject(new Error('no answer'))
  },
}

/** Slide, and see how it ends. */
export default function Confirmation() {
  // The title is taken off first, so what is spread into the confirmation is just the recipient
  // and the amount label.
  return (
    <Samples>
      {[
        { title: 'To a friend', recipient: bob, amountLabel: '$12.50' },
        { title: 'To a bank account', recipient: bank, amountLabel: '€1,234,567.89' },
      ].map(({ title, ...shown }) => (
        <Sample key={title} title={title}>
          <SideBySide>
            {Object.entries(ENDS).map(([name, task]) => (
              <FullScreen key={name} name={name}>
                {(close) => <SendConfirmation {...shown} task={task} onBack={close} onSuccess={close} onAbandon={close} />}
              </FullScreen>
            ))}
          </SideBySide>
        </Sample>
      ))}
    </Samples>
  )
}
