import { getSwapOrder, type SwapOrder } from '@/api'
import { untilFinal, type Run, type TransferOutcome } from '@/features/payments'
import { logLine } from '@/platform/log'

const READ_EVERY_MS = 1000

export const hasFailed = (status: string): boolean => status === 'failed' || status === 'expired'

/** Fails only if the order does. `toAmount` is what a completed one has delivered. */
export async function followOrder(run: Run, orderId: string): Promise<{ outcome: TransferOutcome; toAmount?: string }> {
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
    return { outcome: 'pending' }
  }
  const { status, toAmount, failureReason: reason } = final
  if (status === 'completed') return { outcome: 'completed', toAmount }
  logLine('[swap] order failed', { orderId, status, reason })
  throw new Error(`swap_${status}`)
}
