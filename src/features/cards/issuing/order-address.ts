import { randomUuid } from '@/platform/random-uuid'

/** Kept in memory alone, so no link and no reload can name one. */
const openOrders = new Set<string>()

/** Whoever opens this address orders a card with it, once. */
export function newOrderAddress(): string {
  const order = randomUuid()
  openOrders.add(order)
  return `/open-card/issuing?order=${order}`
}

export const isOpenOrder = (order = ''): boolean => openOrders.has(order)

export const closeOrder = (order: string): void => void openOrders.delete(order)
