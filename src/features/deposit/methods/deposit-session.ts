import type { CardNetwork } from '@/money'
import { personalStore } from '@/session'

/** A card to pay a deposit with. Its number, expiry date and CVV are forgotten. */
export type DepositCard = {
  id: string
  lastFour: string
  network: CardNetwork
  /** All that was paid with it. */
  totalDeposits: string
  /** The person's own name for it. */
  customName?: string
}

type DepositSession = {
  activeCard: DepositCard | null
  setActiveCard: (card: DepositCard) => void
  updateActiveCard: (card: DepositCard) => void
  clear: () => void
}

const setActiveCard = (activeCard: DepositCard | null) => useDepositSessionStore.setState({ activeCard })

/** The card that the card screens work on, from one to the next. */
export const useDepositSessionStore = personalStore<DepositSession>('deposit session', {
  activeCard: null,
  setActiveCard,
  updateActiveCard: setActiveCard,
  clear: () => setActiveCard(null),
})
