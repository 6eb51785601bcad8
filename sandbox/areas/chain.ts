/*
 * Lets the controls read and change how the chain behaves: whether it can be reached, what
 * addresses hold, how many blocks are skipped and how transactions end. Both calls answer with
 * `stateOf`, which the change reads after its writes. The offers are ready-made bodies for the
 * same `PUT`.
 */
import type { Area, Json } from '../area'
import { TOKENS } from '../chain/tokens'
import { setting } from '../offers'
import type { World } from '../world'

const stateOf = ({ chain }: World) => {
  const { reachable, confirm } = chain.records
  return { slot: chain.slot(), reachable, confirm, tokens: TOKENS.map(({ symbol, mint }) => ({ symbol, mint })) }
}

/** The controls of the chain; its own calls are in `chain/rpc.ts`. */
export const chain: Area = {
  controls: {
    'GET /chain': ({ world }) => stateOf(world),
    'PUT /chain': ({ world, body }) => {
      const { chain } = world
      const { reachable, balance, skipBlocks, confirm }: Json = body ?? {}
      // Compared with undefined because false is a real value here; fields left out change
      // nothing.
      if (reachable !== undefined) chain.records.reachable = Boolean(reachable)
      if (skipBlocks) chain.records.skipped += Number(skipBlocks)
      // `balance` maps addresses to lamports. `BigInt` throws on a fraction, so amounts have to be
      // whole.
      for (const [address, lamports] of Object.entries<number>(balance ?? {})) chain.setLamports(address, BigInt(lamports))
      if (confirm) chain.confirm(confirm)
      return stateOf(world)
    },
  },
  offers: ({ chain }) => ({
    Chain: [
      setting('The chain', 'PUT /chain', chain.records, { 'is there': { reachable: true }, 'is out of reach': { reachable: false } }),
      setting('Transactions', 'PUT /chain', chain.records, { 'are confirmed': { confirm: 'yes' }, wait: { confirm: 'no' }, fail: { confirm: 'error' } }),
      { label: '151 blocks on', call: 'PUT /chain', body: { skipBlocks: 151 } },
    ],
  }),
}
