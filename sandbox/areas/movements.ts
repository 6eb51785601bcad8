import { PublicKey } from '@solana/web3.js'
import { fromUnits, toUnits } from '../amounts'
import { Refusal, type Area, type Json } from '../area'
import { tokenOf } from '../chain/tokens'
import type { Person, World } from '../world'

/** One side of money that moved, as its owner's lists show it. Both sides of a transfer share one id. */
export type Movement = {
  id: string
  /** The owner's id. */
  person: string
  type: MovementType
  status: 'pending' | 'processing' | 'completed' | 'failed' | 'refunded'
  /** Unsigned, in whole units. */
  amount: string
  token: string
  createdAt: string
  memo?: string
  counterpartyAddress?: string
  /** The other side's id, if it is a user. */
  counterparty?: string
  /** For an other side that is known by name alone. */
  counterpartyFirstName?: string
  counterpartyLastName?: string
  txSignature?: string
  fiatRail?: boolean
  receipt?: Record<string, unknown>
  metadata?: { toToken: string; toAmount: string; fee: string }
  /** Why it failed. */
  error?: string
  /** The bank tells of it, the wallet's own history does not. */
  isKnownToBankAlone?: boolean
  /** Its money moves with its state. That of others is where it belongs already, or lies in the transaction that `txSignature` names. */
  isLive?: boolean
}

export type MovementType =
  'on_ramp' | 'off_ramp' | 'p2p_send' | 'p2p_receive' | 'deposit' | 'withdrawal' | 'referral_reward' | 'collateral_withdrawal' | 'collateral_deposit' | 'swap'

declare module '../world' {
  interface Common {
    /** Newest last. */
    movements: Movement[]
  }
}

export function readAddress(value: Json): string {
  try {
    return new PublicKey(String(value)).toBase58()
  } catch {
    throw new Refusal(422, 'That does not look like a valid address.')
  }
}

export const ownerOf = (world: World, address: string): Person | undefined => world.people.find(({ wallet }) => wallet?.address === address)

export function userWith(world: World, isMeant: (person: Person) => unknown): Person {
  const person = world.people.find(isMeant)
  if (!person) throw new Refusal(404, 'We could not find that user.')
  return person
}

/** Completed amounts by token. */
export function totals(movements: Movement[]): { token: string; amount: string }[] {
  const sums = new Map<string, bigint>()
  const decimals = (token: string) => tokenOf(token)?.decimals ?? 0
  for (const { token, amount, status } of movements) {
    if (status === 'completed') sums.set(token, (sums.get(token) ?? 0n) + toUnits(amount, decimals(token)))
  }
  return [...sums].map(([token, sum]) => ({ token, amount: fromUnits(sum, decimals(token)) }))
}

export const movements: Area = {
  begin(common) {
    common.movements = []
  },
  forget(other, gone, { common }) {
    for (const movement of common.movements) if (movement.person === other.id && movement.counterparty === gone.id) movement.counterparty = undefined
  },
}
