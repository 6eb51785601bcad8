import { toUnits } from './amounts'
import { Refusal } from './area'
import type { Movement, MovementType } from './areas/movements'
import { tokenOf } from './chain/tokens'
import type { Person, Step, World } from './world'

export const isUnderWay = ({ status }: Movement): boolean => status === 'pending' || status === 'processing'

/** By submitting they are gone from the wallet, or by completing; all others bring money when they complete. */
const LEAVING_AT_ONCE: MovementType[] = ['off_ramp', 'withdrawal', 'collateral_deposit']
const LEAVING_LATER: MovementType[] = ['p2p_send', 'swap']

/** The part of its amount that a movement in this state has brought to the wallet: 1, 0 or -1. */
function effectOf({ type, status }: Movement): number {
  if (LEAVING_AT_ONCE.includes(type)) return status === 'failed' || status === 'refunded' ? 0 : -1
  if (status !== 'completed') return 0
  return LEAVING_LATER.includes(type) ? -1 : 1
}

type Part = { address: string; token: string; amount: string; effect: number }

/** What a movement carries. An exchange brings as much of another token, to the wallet or elsewhere. */
function partsOf({ type, token, amount, metadata, counterpartyAddress }: Movement, wallet: string, effect: number): Part[] {
  const given = { address: wallet, token, amount, effect }
  if (type !== 'swap' || !metadata) return [given]
  return [given, { address: counterpartyAddress ?? wallet, token: metadata.toToken, amount: metadata.toAmount, effect: -effect }]
}

function moveMoney(world: World, movement: Movement, effect: number): void {
  const wallet = world.people.find(({ id }) => id === movement.person)?.wallet
  if (!effect || !wallet) return
  // What leaves comes first: if it is not there, nothing arrives either.
  const parts = partsOf(movement, wallet.address, effect).sort((a, b) => a.effect - b.effect)
  for (const { address, token, amount, effect } of parts) {
    if (!tokenOf(token)) continue
    try {
      world.chain.credit(address, token, `${effect < 0 ? '-' : ''}${amount}`)
    } catch {
      throw new Refusal(422, `There is not enough ${token} in the wallet.`)
    }
  }
}

/** What somebody can still spend, in base units: money on its way out cannot be spent twice. */
export function spendable(world: World, { id, wallet }: Person, symbol: string): bigint {
  if (!wallet) return 0n
  const leaving = world.common.movements.filter((row) => row.person === id && row.token === symbol && LEAVING_LATER.includes(row.type) && isUnderWay(row))
  const { decimals } = tokenOf(symbol)!
  return leaving.reduce((left, { amount }) => left - toUnits(amount, decimals), world.chain.balance(wallet.address, symbol))
}

/** Begins a movement whose money moves with its state. */
export function addMovement(world: World, movement: Movement): Movement {
  const row = { ...movement, isLive: true }
  world.common.movements.push(row)
  moveMoney(world, row, effectOf(row))
  return row
}

/** The next state of a movement, for all its sides. What completes on the chain has first to be confirmed there. */
export function enterState(world: World, rows: Movement[], fields: Partial<Movement>): void {
  const write = (next: Partial<Movement>) => {
    for (const row of rows) {
      const before = effectOf(row)
      Object.assign(row, next, { id: row.id, person: row.person, type: row.type })
      if (row.isLive) moveMoney(world, row, effectOf(row) - before)
    }
  }
  const signature = rows[0]?.txSignature ?? ''
  if (fields.status !== 'completed' || !world.chain.isAccepted(signature)) return write(fields)
  world.chain.land(signature)
  world.chain.whenConfirmed(signature, (err) => write(err ? { status: 'failed', error: 'The network did not accept this transfer.' } : fields))
}

/** How a movement goes on after its submission as "pending", unless a script says otherwise. */
export const SETTLING: Step[] = [
  { status: 'processing', afterMs: 1000 },
  { status: 'completed', afterMs: 1000 },
]
