import { isPositive } from '@/money'

export type TopUpHintFacts = {
  /** The backend's wish to show the hint. */
  isCardTopUpShow?: boolean
  /** The screen that would show it is in front. */
  focused: boolean
  hasCard: boolean
  otherSheetsOpen: boolean
  /** What could be moved to the card. */
  mainBalanceUsd?: string
}

export const shouldShowCardTopUpHint = ({ isCardTopUpShow, focused, hasCard, otherSheetsOpen, mainBalanceUsd }: TopUpHintFacts): boolean =>
  isCardTopUpShow === true && focused && hasCard && !otherSheetsOpen && isPositive(mainBalanceUsd)
