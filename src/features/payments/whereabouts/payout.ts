import { ApiError, getWithdrawStatus } from '@/api'
import { untilFinal } from '../until-final'
import type { Way } from './trace'

const hasFailed = (status?: string): boolean => status === 'failed' || status === 'refunded'

function failIfOver(status?: string): void {
  if (hasFailed(status)) throw new Error(`withdraw_${status}`)
}

/** Banks take days: once the bank side has it, a payout is done. */
export const payout: Way<{ by: 'payout'; id: string }> = {
  async look({ id }, isTooLate) {
    try {
      return { is: hasFailed((await getWithdrawStatus(id)).status) ? 'lost' : 'arrived' }
    } catch (error) {
      // Nothing is known of a payout before its submit.
      if (error instanceof ApiError && error.status === 404) return { is: isTooLate ? 'lost' : 'unknown' }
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
    return { outcome: final || (taken && wasRead) ? 'completed' : 'pending' }
  },
}
