import { getSwapOrder, readSwapError, type SwapOrder } from '@/api'
import { CodedError } from '@/platform/coded-error'
import { logLine } from '@/platform/log'
import { untilFinal } from '../until-final'
import type { Order, Way } from './trace'

const READ_EVERY_MS = 1000

const hasFailed = (status: string): boolean => status === 'failed' || status === 'expired'

export const order: Way<Order> = {
  async look({ trace, status: known }, isExpired) {
    try {
      const { status, transactionId, toAmount } = await getSwapOrder(trace.id)
      if (status === 'completed') return { status, toAmount }
      if (hasFailed(status)) return { status: 'failed' }
      // Each submit writes a row in the history at once. Without one, time alone tells nothing of an order that was taken.
      if (transactionId || known === 'pending') return { status: 'pending' }
      return { status: isExpired ? 'failed' : 'unknown' }
    } catch (error) {
      if (readSwapError(error)?.status === 404) return { status: 'failed' }
      throw error
    }
  },

  async follow(run, { id: orderId }) {
    let seen: SwapOrder | undefined
    const read = async () => {
      try {
        return (seen = await getSwapOrder(orderId))
      } catch (error) {
        logLine('[swap] order read failed — still polling', { orderId, error })
        return undefined
      }
    }
    const { final } = await untilFinal(run, read, ({ status }) => status === 'completed' || hasFailed(status), READ_EVERY_MS)
    if (!final) {
      logLine('[swap] poll window elapsed — reporting as pending', { orderId, status: seen?.status })
      return { status: 'pending' }
    }
    const { status, toAmount, failureReason: reason } = final
    if (status === 'completed') return { status, toAmount }
    logLine('[swap] order failed', { orderId, status, reason })
    throw new CodedError(status === 'expired' ? 'swap_expired' : 'swap_failed')
  },
}
