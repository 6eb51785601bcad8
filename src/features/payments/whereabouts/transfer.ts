import { ApiError, getTransferStatus, type TransferStatus } from '@/api'
import { TransferFailedError } from '@/failures'
import { CodedError } from '@/platform/coded-error'
import { untilFinal } from '../until-final'
import { lookUpOnChain } from './chain'
import type { Way } from './trace'

const isCompleted = ({ status, confirmed }: TransferStatus): boolean => confirmed || status === 'completed'
const hasFailed = (seen: TransferStatus): seen is TransferStatus & { status: 'failed' | 'refunded' } => seen.status === 'failed' || seen.status === 'refunded'

export const transfer: Way<{ by: 'transfer'; id: string }> = {
  async look({ trace: { id } }, isExpired) {
    const seen = await lookUpOnChain(id)
    if (seen && !seen.err) return { status: 'completed' }
    if (seen || !isExpired) return { status: isExpired ? 'failed' : 'unknown' }
    // A node may be late, or have no history.
    const status = await getTransferStatus(id).catch((error) => {
      if (error instanceof ApiError && error.status === 404) return undefined
      throw error
    })
    return { status: !status || hasFailed(status) ? 'failed' : isCompleted(status) ? 'completed' : 'pending' }
  },

  async follow(run, { id }) {
    const { final } = await untilFinal(
      run,
      () => getTransferStatus(id),
      (status) => isCompleted(status) || hasFailed(status),
    )
    if (!final || !hasFailed(final)) return { status: final ? 'completed' : 'pending' }
    throw final.error ? new TransferFailedError(final.error) : new CodedError(`transfer_${final.status}`)
  },
}
