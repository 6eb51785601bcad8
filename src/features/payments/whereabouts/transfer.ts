import { ApiError, getTransferStatus } from '@/api'
import { TransferFailedError } from '@/failures'
import { CodedError } from '@/platform/coded-error'
import { untilFinal } from '../until-final'
import { hasFailed, isCompleted, lookFor } from './chain'
import type { Way } from './trace'

export const transfer: Way<{ by: 'transfer'; id: string }> = {
  look: ({ trace: { id } }, isExpired) =>
    lookFor(id, isExpired, () =>
      getTransferStatus(id).catch((error) => {
        if (error instanceof ApiError && error.status === 404) return undefined
        throw error
      }),
    ),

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
