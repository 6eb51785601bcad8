import { ApiError, getWithdrawStatus } from '@/api'
import { CodedError } from '@/platform/coded-error'
import { untilFinal } from '../until-final'
import type { Way } from './trace'

const hasFailed = (status?: string): status is 'failed' | 'refunded' => status === 'failed' || status === 'refunded'

function failIfOver(status?: string): void {
  if (hasFailed(status)) throw new CodedError(`withdraw_${status}`)
}

/** One that nobody has seen taken may still be refused. */
const SETTLED_AFTER_MS = 300_000

/** Banks take days: once the bank side has it, a payout is done. */
export const payout: Way<{ by: 'payout'; id: string }> = {
  async look({ trace, status: known, sentAt }, isExpired) {
    try {
      const { status } = await getWithdrawStatus(trace.id)
      const isAtBank = status === 'completed' || known === 'pending' || Date.now() - sentAt > SETTLED_AFTER_MS
      return { status: hasFailed(status) ? 'failed' : isAtBank ? 'completed' : 'pending' }
    } catch (error) {
      // Nothing is known of a payout before its submit.
      if (error instanceof ApiError && error.status === 404) return { status: isExpired ? 'failed' : 'unknown' }
      throw error
    }
  },

  async follow(run, { id }, taken) {
    failIfOver(taken?.status)
    const { final, wasRead } = await untilFinal(
      run,
      () => getWithdrawStatus(id),
      ({ status }) => status === 'completed' || hasFailed(status),
    )
    failIfOver(final?.status)
    return { status: final || (taken && wasRead) ? 'completed' : 'pending' }
  },
}
