import { useEffect, useState } from 'react'
import { randomUuid } from '@/platform/random-uuid'

/** Kept in memory alone, so no link and no reload can name one. */
const openOrders = new Set<string>()

/** Whoever opens this address orders a card with it, once. */
export function newOrderAddress(): string {
  const order = randomUuid()
  openOrders.add(order)
  return `/open-card/issuing?order=${order}`
}

/** Whether the page may order a card. That closes the order for every other page. */
export function useOpenOrder(order = ''): boolean {
  const [isOpen] = useState(() => openOrders.has(order))
  useEffect(() => void openOrders.delete(order), [order])
  return isOpen
}
