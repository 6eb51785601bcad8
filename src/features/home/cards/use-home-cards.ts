import { useState } from 'react'
import { spendingPowerUsd, useCardBalance, useCardsQuery } from '@/api'
import { useCardPresence, useCards } from '@/features/cards'
import { useDisplayCurrency } from '@/money/main-currency'
import { useLayoutWidth } from '@/ui/layout'
import { formatHomeAmount } from '../home-amount'
import { cardSlides, type CardSlide } from './card-slides'

export type FilledCards = {
  is: 'filled'
  slides: CardSlide[]
  /** What the cards can spend together; null while unknown. */
  chip: string | null
  activeIndex: number
  /** The offer of another card is in front. */
  isOnNewCard: boolean
  onSettle: (index: number) => void
  /** With another run, the carousel starts again at its first slide. */
  run: string
}

/**
 * "expected": the person had cards the last time, and their place is held. "empty" has none; a first one is offered once
 * the list has said so. "unknown": nothing tells yet what home will look like.
 */
export type HomeCards = { is: 'unknown' } | { is: 'expected' } | { is: 'empty'; isOffered: boolean } | FilledCards

export function useHomeCards(): HomeCards {
  const cards = useCards()
  // Unlike its other states, the last one outlasts a second try after a failure.
  const { data: list, isFetched } = useCardsQuery()
  const presence = useCardPresence()
  const chip = useChip()
  const slides = cardSlides(cards)
  const { width } = useLayoutWidth()
  const run = [...slides.map(({ key }) => key), width].join(':')
  const [activeIndex, onSettle] = useActiveIndex(run)

  if (!cards.length) {
    if (presence === 'some') return { is: 'expected' }
    return presence || isFetched ? { is: 'empty', isOffered: list !== undefined } : { is: 'unknown' }
  }
  return { is: 'filled', slides, chip, activeIndex, isOnNewCard: slides[activeIndex]?.kind === 'new', onSettle, run }
}

function useChip(): string | null {
  const { data: balance } = useCardBalance()
  const display = useDisplayCurrency()
  return balance ? formatHomeAmount(spendingPowerUsd(balance), display) : null
}

function useActiveIndex(run: string): [number, (index: number) => void] {
  const [settled, setSettled] = useState({ run, index: 0 })
  // Forgotten for good: when an earlier run comes back, its carousel is a new one.
  if (settled.run !== run) setSettled({ run, index: 0 })
  return [settled.run === run ? settled.index : 0, (index) => setSettled({ run, index })]
}
