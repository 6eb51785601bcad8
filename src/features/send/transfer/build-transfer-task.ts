import type { ConfirmUserPaysGas, ReadPasscode, Run } from '@/features/payments'
import type { SendRecipient } from '@/features/recipients'
import { isPositive } from '@/money'
import { buildWithdrawQuoteDto } from '../requests'
import {
  isCardFundable,
  resolveAmountToSend,
  resolveDefaultAmountEntryMode,
  resolveSendCurrencies,
  resolveTransferToken,
  type SendAmountDraft,
  type SendCurrencyContext,
} from '../session'
import { withdrawToBank } from './bank-withdrawal'
import { exchangedTopUpTask } from './card-top-up'
import { cardWithdrawalTask } from './card-withdrawal'
import { cardTask } from './halfway'
import { transferOnChain, type OnChainTransfer, type TransferTarget } from './on-chain-transfer'
import type { Own } from './submissions'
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
  const mode = draft.entryMode ?? resolveDefaultAmountEntryMode(currency)
  const amount = resolveAmountToSend(draft.amount, currency, mode)
  if (context.flow === 'cardWithdraw') return cardWithdrawalTask({ amount, token: token.symbol, swap: draft.swap, readPasscode, confirmUserPaysGas })
  if (!isPositive(amount)) return undefined

  if (recipient.kind === 'bankAccount') {
    const request = buildWithdrawQuoteDto(recipient, currency, draft.amount, mode)
    return request && taskOf(readPasscode, (run, own, passcode) => withdrawToBank(run, own, recipient, request, passcode))
  }

  const target = targetOf(recipient)
  if (!target) return undefined
  const isCardTopUp = recipient.kind === 'card'
  if (isCardTopUp && draft.swap && readPasscode) return exchangedTopUpTask(recipient.depositAddress!, draft.swap, readPasscode, confirmUserPaysGas)
  if (isCardTopUp && !isCardFundable(currency, recipient.fundableTokens)) return () => Promise.reject(new Error('card_not_fundable'))
  const transfer: OnChainTransfer = { target, token, amount, memo: draft.memo, isMemoPublic: recipient.kind === 'cryptoWallet', isCardTopUp }
  const pay = (run: Run, own: Own, passcode: string) => transferOnChain(run, own, transfer, passcode)
  return isCardTopUp ? cardTask('onto the card', readPasscode, pay) : taskOf(readPasscode, pay)
}

function targetOf(recipient: SendRecipient): TransferTarget | undefined {
  switch (recipient.kind) {
    case 'cryptoWallet':
      return { solanaAddress: recipient.address }
    case 'card':
      return recipient.depositAddress ? { solanaAddress: recipient.depositAddress } : undefined
    case 'friend':
      if (recipient.tag) return { username: recipient.tag.replace(/^@/, '') }
      return recipient.address ? { solanaAddress: recipient.address } : undefined
    default:
      return undefined
  }
}
