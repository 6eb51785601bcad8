import { getTransferStatus } from '@/api'
import { TransferFailedError } from '@/failures'
import { untilFinal } from '../until-final'
import { hasSucceededOnChain } from './chain'
import type { Way } from './trace'

export const transfer: Way<{ by: 'transfer'; id: string }> = {
  look: async ({ id }, isTooLate) => ({ is: (await hasSucceededOnChain(id)) ? 'arrived' : isTooLate ? 'lost' : 'unknown' }),

  async follow(run, { id }) {
    const { final } = await untilFinal(
      run,
      () => getTransferStatus(id),
      ({ status, confirmed }) => confirmed || ['completed', 'failed', 'refunded'].includes(status),
    )
    if (final?.status !== 'failed' && final?.status !== 'refunded') return { outcome: final ? 'completed' : 'pending' }
    throw final.error ? new TransferFailedError(final.error) : new Error(`transfer_${final.status}`)
  },
}
