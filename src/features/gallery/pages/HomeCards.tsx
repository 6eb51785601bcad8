/*
 * Draws the home screen's card carousel and its companion rows with made-up cards, so each state
 * can be looked at on one page. The carousel cases share a wrapper that holds the active slide and
 * the last press in its own state and prints both in the caption. The rows for having no card are
 * drawn directly, with handlers that do nothing.
 */
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import type { CardModel } from '@/features/cards'
import { CardsCarousel, cardSlides, GetCardRow, NewCardHeader, OpenCardAction } from '@/features/home'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { playedCard } from '../played-card'
import { Sample } from '../Samples'

const one = [playedCard('one', '4821')]
/**
 * Starts with the very card object held in `one`, then adds a locked card and another, so both
 * arrays share that first element.
 */
const three = [...one, playedCard('two', '0067', { status: 'locked' }), playedCard('three', '9310')]

export default function HomeCards() {
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 16, gap: 24 }}>
      <Carousel title="One card" cards={one} chip="$1,248.5" />
      <Carousel title="Three, one of them locked" cards={three} chip="-12,5 €" />
      <Carousel title="The money unknown" cards={one} chip={null} />
      <Titled title="No card">
        <GetCardRow onPress={() => {}} />
      </Titled>
      <Titled title="While another card is offered, above and below the carousel">
        <NewCardHeader />
        <OpenCardAction onPress={() => {}} />
      </Titled>
      <View style={{ height: 400 }} />
    </ScrollView>
  )
}

/**
 * Borrows the props of Sample but pads just the caption, which leaves the children the full width;
 * whatever sticks out is clipped.
 */
const Titled = ({ title, children }: Parameters<typeof Sample>[0]) => (
  <View style={{ gap: 8, overflow: 'hidden' }}>
    <Text {...typographyStyles.caption1Regular} color="$textTertiary" paddingHorizontal={16}>
      {title}
    </Text>
    {children}
  </View>
)

function Carousel({ title, cards, chip }: { title: string; cards: CardModel[]; chip: string | null }) {
  const [activeIndex, onSettle] = useState(0)
  const [pressed, setPressed] = useState('none')
  const slides = cardSlides(cards)
  // True one position past the last card: index 1 for `one`, index 3 for `three`. It has to be
  // derived from the same array that the slides are built from.
  const isOnNewCard = activeIndex === cards.length
  return (
    <Titled title={`${title} (slide ${activeIndex}, pressed ${pressed})`}>
      <CardsCarousel
        cards={{ is: 'filled', slides, chip, activeIndex, isOnNewCard, onSettle, run: '' }}
        onCardPress={setPressed}
        onNewCardPress={() => setPressed('new')}
      />
    </Titled>
  )
}
