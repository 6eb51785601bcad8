import type { Area, Json } from '../area'
import { TOKENS } from '../chain/tokens'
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
      if (reachable !== undefined) chain.records.reachable = Boolean(reachable)
      if (skipBlocks) chain.records.skipped += Number(skipBlocks)
      for (const [address, lamports] of Object.entries<number>(balance ?? {})) chain.setLamports(address, BigInt(lamports))
      if (confirm) chain.confirm(confirm)
      return stateOf(world)
    },
  },
  buttons: {
    title: 'Chain',
    list: [
      { label: 'The chain is out of reach', call: 'PUT /chain', body: { reachable: false } },
      { label: 'The chain is back', call: 'PUT /chain', body: { reachable: true } },
      { label: 'Nothing is confirmed', call: 'PUT /chain', body: { confirm: 'no' } },
      { label: 'All is confirmed', call: 'PUT /chain', body: { confirm: 'yes' } },
      { label: '151 blocks on', call: 'PUT /chain', body: { skipBlocks: 151 } },
    ],
  },
}
