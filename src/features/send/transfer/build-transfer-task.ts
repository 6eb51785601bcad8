import type { ConfirmUserPaysGas, ReadPasscode } from '@/features/payments'
import type { SendRecipient } from '@/features/recipients'
import { isPositive } from '@/money'
import { CodedError } from '@/platform/coded-error'
import { recipientName } from '../recipient-name'
import { buildWithdrawQuoteDto } from '../requests'
import {
  isCardFundable,
  resolveAmountToSend,
  resolveDefaultAmountEntryMode,
  resolveSendCurrencies,
  resolveTransferToken,
  typedAmountText,
  type SendAmountDraft,
  type SendCurrencyContext,
} from '../session'
import { withdrawToBank } from './bank-withdrawal'
import { exchangedTopUpTask, topUpTask } from './card-top-up'
import { cardWithdrawalTask } from './card-withdrawal'
import { payPerson, type TransferTarget } from './on-chain-transfer'
import { taskOf, type TransferTask } from './task'

/** None where nothing could be sent: whoever gets none reports a failure. Amount and rate are those of this moment. */
export function buildTransferTask(
  recipient: SendRecipient,
  draft: SendAmountDraft,
  context: SendCurrencyContext,
  readPasscode?: ReadPasscode,
  confirmUserPaysGas?: ConfirmUserPaysGas,
): TransferTask | undefined {
  const currency = resolveSendCurrencies(context).find(({ id }) => id === draft.currencyId)
  const token = currency && resolveTransferToken(currency)
  if (!currency || !token) return undefined
  const shown = { amount: typedAmountText(context.flow, draft, context), name: recipientName(recipient) }
  const mode = draft.entryMode ?? resolveDefaultAmountEntryMode(currency)
  const amount = resolveAmountToSend(draft.amount, currency, mode)
  if (context.flow === 'cardWithdraw') return cardWithdrawalTask({ amount, token: token.symbol, shown, swap: draft.swap, readPasscode, confirmUserPaysGas })
  if (!isPositive(amount)) return undefined

  if (recipient.kind === 'bankAccount') {
    const request = buildWithdrawQuoteDto(recipient, currency, draft.amount, mode)
    return request && taskOf(readPasscode, (run, passcode) => withdrawToBank(run, recipient, request, shown, passcode))
  }

  if (recipient.kind === 'card') {
    const { depositAddress, fundableTokens } = recipient
    if (!depositAddress) return undefined
    if (draft.swap && readPasscode) return exchangedTopUpTask(depositAddress, draft.swap, shown, readPasscode, confirmUserPaysGas)
    if (!isCardFundable(currency, fundableTokens)) return () => Promise.reject(new CodedError('card_not_fundable'))
    return topUpTask(depositAddress, token, amount, shown, readPasscode)
  }

  const target = targetOf(recipient)
  const transfer = target && { target, token, amount, memo: draft.memo, isMemoPublic: recipient.kind === 'cryptoWallet' }
  return transfer && taskOf(readPasscode, (run, passcode) => payPerson(run, transfer, shown, passcode))
}

function targetOf(recipient: Extract<SendRecipient, { kind: 'friend' | 'cryptoWallet' }>): TransferTarget | undefined {
  if (recipient.kind === 'friend' && recipient.tag) return { username: recipient.tag.replace(/^@/, '') }
  return recipient.address ? { solanaAddress: recipient.address } : undefined
}
