import { prepareWithdraw, submitWithdraw, type WithdrawQuote, type WithdrawQuoteRequest, type WithdrawRequest } from '@/api'
import { queryClient } from '@/api/query-client'
import { carryOut, settleEarlier, type Payment, type Run, type Submission, type TransferOutcome } from '@/features/payments'
import type { BankAccountRecipient } from '@/features/recipients'
import { buildWithdrawDestination, normalizeBic, resolveBeneficiaryFields, resolveRecipientState } from '@/features/recipients/bank'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { logWarning } from '@/platform/log'
import { signWithdrawSignables, withdrawQuoteQueryOptions } from '../requests'

/** An account that is saved in between is still the same one. Contacts keep an account's details to themselves, so its last digits may have to do. */
function payeeOf(recipient: BankAccountRecipient): Pick<Payment, 'payee' | 'account' | 'last4'> {
  const { contactId, last4 } = recipient
  const typed = buildWithdrawDestination({ ...recipient, contactId: undefined })
  const number = typed && ('destinationIban' in typed ? typed.destinationIban : 'accountNumber' in typed ? typed.accountNumber : undefined)
  return { payee: contactId ? [contactId] : [], account: typed && JSON.stringify(typed), last4: number?.slice(-4) ?? last4 }
}

export async function withdrawToBank(
  run: Run,
  recipient: BankAccountRecipient,
  request: WithdrawQuoteRequest,
  shown: Payment['shown'],
  passcode: string,
): Promise<TransferOutcome> {
  const { token, amount } = request
  await settleEarlier(run, { kind: 'payment', token, amount, ...payeeOf(recipient), shown })
  return (await carryOut(run, 0, () => prepare(run, recipient, request, passcode))).status
}

async function prepare(run: Run, recipient: BankAccountRecipient, request: WithdrawQuoteRequest, passcode: string): Promise<Submission> {
  const quote = await run
    .step(() => queryClient.fetchQuery(withdrawQuoteQueryOptions(request)))
    .catch((error) => {
      // Without a price the backend takes the way that it recommends.
      logWarning('[transfer] withdraw quote failed', error)
    })
  const { transferId, signables } = await run.step(() => prepareWithdraw(withdrawRequest(recipient, request, quote ?? undefined)))
  const signatures = await run.step(() => lostAfter(REQUEST_LOST_AFTER_MS, signWithdrawSignables(signables, passcode)))
  return { trace: { by: 'payout', id: transferId }, send: () => submitWithdraw({ transferId, signatures }) }
}

function withdrawRequest(recipient: BankAccountRecipient, request: WithdrawQuoteRequest, quote?: WithdrawQuote): WithdrawRequest {
  const corridor = quote && { schema: quote.schema, currency: quote.payoutCurrency, rail: quote.rail }
  if ('contactId' in request) return { ...request, ...corridor }
  const bic = quote?.requiresBic === false ? undefined : normalizeBic(recipient.bicSwift)
  const state = resolveRecipientState(recipient)
  return { ...request, ...corridor, ...(bic && { bic }), ...resolveBeneficiaryFields(recipient), ...(state && { state }) }
}
