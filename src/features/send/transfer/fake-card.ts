import type { CardRecipient } from '@/features/recipients'

/** The card of whoever is signed in, as a recipient. */
export async function fakeCard(): Promise<CardRecipient> {
  const { getCardCollateral } = await import('@/api/cards')
  const { depositAddress } = await getCardCollateral()
  return { kind: 'card', id: 'card-1', title: 'Card', subtitle: '', depositAddress } as CardRecipient
}
