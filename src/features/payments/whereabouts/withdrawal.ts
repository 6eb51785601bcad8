import type { TransferOutcome } from '../outcome'
import { askChain, connection, hasSucceededOnChain, lookUpOnChain } from './chain'
import type { Trace, Way } from './trace'

type Withdrawal = Extract<Trace, { by: 'withdrawal' }>

const WINDOW_MS = 60_000

export const withdrawal: Way<Withdrawal> = {
  async look({ id, lastValidBlockHeight }) {
    const isDead = (await askChain((chain) => chain.getBlockHeight('confirmed'))) > lastValidBlockHeight
    return (await hasSucceededOnChain(id)) ? 'arrived' : isDead ? 'lost' : 'open'
  },
  follow: async (run, trace) => ({ outcome: await run.step(() => confirm(trace)) }),
}

async function confirm({ id: signature, blockhash, lastValidBlockHeight }: Withdrawal): Promise<TransferOutcome> {
  const limit = new AbortController()
  const timer = setTimeout(() => limit.abort(), WINDOW_MS)
  const strategy = { signature, blockhash, lastValidBlockHeight, abortSignal: limit.signal }
  try {
    return outcomeOf((await connection().confirmTransaction(strategy, 'confirmed')).value.err)
  } catch (failure) {
    // What had failed already comes as the chain's bare error. The others only say that nobody has seen the end.
    const isBare = failure != null && !(failure instanceof Error) && !limit.signal.aborted
    return isBare ? outcomeOf(failure) : await lookOnceMore(signature)
  } finally {
    clearTimeout(timer)
  }
}

function outcomeOf(err: unknown): TransferOutcome {
  if (err) throw new Error(`collateral_withdraw_failed:${JSON.stringify(err)}`)
  return 'completed'
}

/** The news of a confirmation can get lost, and a phone may have slept. */
async function lookOnceMore(signature: string): Promise<TransferOutcome> {
  const status = await lookUpOnChain(signature).catch(() => null)
  return status && status.confirmationStatus !== 'processed' ? outcomeOf(status.err) : 'pending'
}
