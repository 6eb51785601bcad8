import { ApiError, getWithdrawStatus, prepareWithdraw, submitWithdraw, type WithdrawQuote, type WithdrawQuoteRequest, type WithdrawRequest } from '@/api'
import { queryClient } from '@/api/query-client'
import { untilFinal, type Run } from '@/features/payments'
import type { BankAccountRecipient } from '@/features/recipients'
import { resolveBeneficiaryFields, resolveRecipientState } from '@/features/recipients/bank'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { logWarning } from '@/platform/log'
import { steadyNow } from '@/platform/steady-clock'
import { buildWithdrawDestination, normalizeBic, signWithdrawSignables, withdrawQuoteQueryOptions } from '../requests'
import { refreshMoney } from './refresh'
import { payOnce, type Own, type Payment, type Submission, type Taken } from './submissions'

const DEAD_AFTER_MS = 120_000

/** An account that is saved in between is still the same one. */
function payeeOf(recipient: BankAccountRecipient): Pick<Payment, 'payee' | 'trait'> {
  const { contactId, last4 } = recipient
  const typed = buildWithdrawDestination({ ...recipient, contactId: undefined })
  const number = typed && ('destinationIban' in typed ? typed.destinationIban : 'accountNumber' in typed ? typed.accountNumber : undefined)
  return { payee: [typed && JSON.stringify(typed), contactId].filter((name) => name !== undefined), trait: number?.slice(-4) ?? last4 }
}

export function withdrawToBank(run: Run, own: Own, recipient: BankAccountRecipient, request: WithdrawQuoteRequest, passcode: string) {
  const { token, amount } = request
  return payOnce(run, own, { token, amount, ...payeeOf(recipient) }, () => prepare(run, recipient, request, passcode))
}

async function prepare(run: Run, recipient: BankAccountRecipient, request: WithdrawQuoteRequest, passcode: string): Promise<Submission> {
  const quote = await run.step(() => queryClient.fetchQuery(withdrawQuoteQueryOptions(request))).catch((error) => {
    // Without a price the backend takes the way that it recommends.
    logWarning('[transfer] withdraw quote failed', error)
  })
  const { transferId, signables } = await run.step(() => prepareWithdraw(withdrawRequest(recipient, request, quote ?? undefined)))
  const preparedAt = steadyNow()
  const signatures = await run.step(() => lostAfter(REQUEST_LOST_AFTER_MS, signWithdrawSignables(signables, passcode)))
  return {
    send: () => submitWithdraw({ transferId, signatures }),
    isDead: () => steadyNow() - preparedAt > DEAD_AFTER_MS,
    hasArrived: () => isKnown(transferId),
    follow: (later, taken) => follow(later, transferId, taken).finally(refreshMoney),
  }
}

function withdrawRequest(recipient: BankAccountRecipient, request: WithdrawQuoteRequest, quote?: WithdrawQuote): WithdrawRequest {
  const corridor = quote && { schema: quote.schema, currency: quote.payoutCurrency, rail: quote.rail }
  if ('contactId' in request) return { ...request, ...corridor }
  const bic = quote?.requiresBic === false ? undefined : normalizeBic(recipient.bicSwift)
  const state = resolveRecipientState(recipient)
  return { ...request, ...corridor, ...(bic && { bic }), ...resolveBeneficiaryFields(recipient), ...(state && { state }) }
}

/** Nothing is known of a payout before its submit. */
async function isKnown(transferId: string): Promise<boolean> {
  try {
    await getWithdrawStatus(transferId)
    return true
  } catch (error) {
    if (error instanceof ApiError && error.status === 404) return false
    throw error
  }
}

/** Banks take days: once the bank side has it, the payout is done. */
async function follow(run: Run, transferId: string, taken?: Taken) {
  failIfOver(taken?.status)
  const { final, wasRead } = await untilFinal(run, () => getWithdrawStatus(transferId), ({ status }) => ['completed', 'failed', 'refunded'].includes(status))
  failIfOver(final?.status)
  return final || (taken && wasRead) ? 'completed' : 'pending'
}

function failIfOver(status?: string): void {
  if (status === 'failed' || status === 'refunded') throw new Error(`withdraw_${status}`)
}
