import type { CardRecipient } from '@/features/recipients'
import type { RealWorld } from '@/testing/real-world'

/** The card of whoever is signed in, as a recipient. */
export async function fakeCard(): Promise<CardRecipient> {
  const { getCardCollateral } = await import('@/api/cards')
  const { depositAddress } = await getCardCollateral()
  return { kind: 'card', id: 'card-1', title: 'Card', subtitle: '', depositAddress } as CardRecipient
}

/** Ada's dollars and euros in the wallet, and the dollars behind her card. */
async function balances(world: RealWorld): Promise<number[]> {
  const { USDC = 0, EURC = 0 } = await world.holdings('ada')
  const { collateral } = await world.control<{ collateral: { tokens: { symbol: string; balance: string }[] } }>('GET /people/ada')
  return [USDC, EURC, collateral.tokens.find(({ symbol }) => symbol === 'USDC')!.balance].map(Number)
}

/** In whole dollars and euros, so that small changes of price do not count. */
export async function moved(world: RealWorld, act: () => Promise<unknown>): Promise<number[]> {
  const before = await balances(world)
  await act()
  return (await balances(world)).map((balance, at) => Math.round(balance - before[at]!) + 0)
}
