import { useCallback, useMemo, useState } from 'react'
import { spendingPowerUsd, useCardBalance, useCardsQuery } from '@/api'
import { useCards } from '@/features/cards'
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

/** A list that cannot be read is empty: whoever has no card in sight is offered one. */
export type HomeCards = { is: 'loading' } | { is: 'empty' } | FilledCards

export function useHomeCards(): HomeCards {
  const cards = useCards()
  // Unlike its other states, this one outlasts a second try after a failure.
  const { isFetched } = useCardsQuery()
  const chip = useCardMoney()
  const slides = useMemo(() => cardSlides(cards), [cards])
  const { width } = useLayoutWidth()
  const run = [...slides.map(({ key }) => key), width].join(':')
  const [activeIndex, onSettle] = useActiveIndex(run)

  if (!cards.length) return { is: isFetched ? 'empty' : 'loading' }
  return { is: 'filled', slides, chip, activeIndex, isOnNewCard: slides[activeIndex]?.kind === 'new', onSettle, run }
}

function useCardMoney(): string | null {
  const { data: balance } = useCardBalance()
  const display = useDisplayCurrency()
  return balance ? formatHomeAmount(spendingPowerUsd(balance), display) : null
}

function useActiveIndex(run: string): [number, (index: number) => void] {
  const [settled, setSettled] = useState({ run, index: 0 })
  // Forgotten for good: when an earlier run comes back, its carousel is a new one.
  if (settled.run !== run) setSettled({ run, index: 0 })
  const onSettle = useCallback((index: number) => setSettled({ run, index }), [run])
  return [settled.run === run ? settled.index : 0, onSettle]
}
