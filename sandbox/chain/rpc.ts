/*
 * Answers JSON-RPC requests, single or in a batch, from the state of the sandbox's chain. Each
 * request is looked up by method name in a table, and its handler gets the world and the
 * positional parameters. Handlers throw to refuse: two kinds of error become error objects within
 * the reply, and anything else goes on to the caller. Several reads wrap their value together with
 * the current slot.
 */
import { Refusal, type Json } from '../area'
import { fromUnits } from '../amounts'
import type { World } from '../world'
import { ChainError } from './chain-error'
import { readTokenAccount } from './token-accounts'
import { TOKENS } from './tokens'

const GENESIS = '5eykt4SUQpu5YbYaf52VjEVz2YjYLw5wwjiek6fE96dE'

export type RpcRequest = { jsonrpc?: string; id?: unknown; method: string; params?: Json[] }

class RpcError extends Error {
  constructor(
    readonly code: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message)
  }
}

const address = (value: Json): string => {
  if (typeof value !== 'string' || !/^[1-9A-HJ-NP-Za-km-z]{32,44}$/.test(value)) throw new RpcError(-32602, 'Invalid param: Invalid')
  return value
}

const METHODS: Record<string, (world: World, params: Json[]) => unknown> = {
  getBalance: ({ chain }, [owner]) => inContext(chain.slot(), Number(chain.lamports(address(owner)))),
  getAccountInfo: ({ chain }, [wanted]) => {
    const account = chain.account(address(wanted))
    // For an unknown address the empty object keeps the destructuring from failing; the value
    // below then stays undefined and goes out as null.
    const { lamports, programAddress, data, executable } = account ?? {}
    return inContext(
      chain.slot(),
      account && {
        lamports: Number(lamports),
        owner: programAddress,
        data: [Buffer.from(data!).toString('base64'), 'base64'],
        executable,
        rentEpoch: 0,
        space: data!.length,
      },
    )
  },
  getTokenAccountBalance: ({ chain }, [wanted]) => {
    const data = chain.account(address(wanted))?.data
    const held = data && readTokenAccount(data)
    // A missing account has no mint to match, so it ends in the same error as data that is too
    // short or a mint outside TOKENS.
    const token = TOKENS.find(({ mint }) => mint === held?.mint)
    if (!held || !token) throw new RpcError(-32602, 'Invalid param: could not find account')
    const uiAmountString = fromUnits(held.amount, token.decimals)
    return inContext(chain.slot(), { amount: String(held.amount), decimals: token.decimals, uiAmount: Number(uiAmountString), uiAmountString })
  },
  getMinimumBalanceForRentExemption: ({ chain }, [bytes]) => chain.rentFor(Number(bytes)),
  getSignatureStatuses: ({ chain }, [signatures]) =>
    inContext(
      chain.slot(),
      (signatures as string[]).map((signature) => {
        // A signature without a status keeps its place as null, so the answers line up with the
        // signatures asked for.
        const status = chain.status(signature)
        return status ? { ...status, confirmations: 1, confirmationStatus: 'confirmed', status: status.err ? { Err: status.err } : { Ok: null } } : null
      }),
    ),
  getBlockHeight: ({ chain }) => chain.slot(),
  getSlot: ({ chain }) => chain.slot(),
  getGenesisHash: () => GENESIS,
  getLatestBlockhash: ({ chain }) => inContext(chain.slot(), { blockhash: chain.blockhash(), lastValidBlockHeight: chain.lastValidBlockHeight() }),
  sendTransaction: ({ chain }, [transaction, options]) => {
    if (options?.encoding !== 'base64') throw new RpcError(-32602, 'Invalid param: only base64 is taken')
    return chain.send(Buffer.from(transaction, 'base64'))
  },
}

/**
 * JSON would drop an undefined value, so null is sent instead; a balance of 0 stays 0.
 */
const inContext = (slot: number, value: unknown) => ({ context: { slot, apiVersion: '2.0.0' }, value: value ?? null })

function answerOne(world: World, { id = null, method, params = [] }: RpcRequest) {
  const reply = (rest: object) => ({ jsonrpc: '2.0', id, ...rest })
  const answer = METHODS[method]
  if (!answer) return reply({ error: { code: -32601, message: `Method not found: ${method}` } })
  try {
    return reply({ result: answer(world, params) })
  } catch (error) {
    if (error instanceof RpcError) return reply({ error: { code: error.code, message: error.message } })
    if (error instanceof ChainError) return reply({ error: { code: -32002, message: error.message, data: { err: error.err, logs: error.logs } } })
    throw error
  }
}

export function answerRpc(world: World, body: Json): unknown {
  if (!body || typeof body !== 'object') throw new Refusal(400, 'This is no JSON-RPC request.')
  // One request's RpcError or ChainError leaves the rest of a batch intact, but any other error
  // ends the whole batch.
  return Array.isArray(body) ? body.map((one) => answerOne(world, one)) : answerOne(world, body)
}
