import type { SwapQuoteRequest } from '@/api'
import type { SendFlow, SendRecipient, SendSource } from '@/features/recipients'
import { personalStore } from '@/session'
import type { AmountEntryMode } from './currencies'

/** What the amount step has found out. */
export type SendAmountDraft = {
  /** As typed, with "." as the mark, in the unit of `entryMode`. */
  amount: string
  /** The `id` of the chosen currency. */
  currencyId: string
  /** Absent: the currency's default. */
  entryMode?: AmountEntryMode
  memo?: string
  /** Of a bank transfer. */
  purpose?: string
  /** The exchange before a card top-up, or after a card withdrawal. */
  swap?: SwapQuoteRequest
}

type SendSession = {
  recipient?: SendRecipient
  flow?: SendFlow
  amountDraft?: SendAmountDraft
  sendSource?: SendSource
}

type SendSessionActions = {
  /** Another recipient: what was entered for the last one goes. */
  setSendContext: (recipient: SendRecipient, flow: SendFlow) => void
  setAmountDraft: (amountDraft: SendAmountDraft) => void
  setSendSource: (sendSource: SendSource | undefined) => void
  /** The same recipient with other details. */
  updateRecipient: (recipient: SendRecipient) => void
  clear: () => void
}

const NOTHING = { recipient: undefined, flow: undefined, amountDraft: undefined, sendSource: undefined } satisfies SendSession

/** One send, from screen to screen. */
export const useSendSessionStore = personalStore<SendSession & SendSessionActions>('send session', {
  ...NOTHING,
  setSendContext: (recipient, flow) => useSendSessionStore.setState({ recipient, flow, amountDraft: undefined }),
  setAmountDraft: (amountDraft) => useSendSessionStore.setState({ amountDraft }),
  setSendSource: (sendSource) => useSendSessionStore.setState({ sendSource }),
  updateRecipient: (recipient) => useSendSessionStore.setState({ recipient }),
  clear: () => useSendSessionStore.setState(NOTHING),
})
