/*
 * Draws the filled state of home's cards as a paged carousel with a row of dots below it. Slides,
 * chip and active index come from outside; a settled page is reported through onSettle and comes
 * back as a new activeIndex, which moves the dots. Presses on a slide go to the callbacks, by card
 * id for an existing card. The placeholder computes its height with the same function, so that the
 * real carousel can take its place without a jump.
 */
import { useRef } from 'react'
import { View } from 'react-native'
import { CARD_PERSPECTIVE_ASPECT_RATIO, CardPerspective } from '@/features/cards'
import { useTranslation } from '@/i18n'
import { CarouselSlideFocus, TapArea } from '@/ui'
import { useLayoutWidth } from '@/ui/layout'
import { PagedCarousel, type PagedCarouselHandle } from '@/ui/PagedCarousel'
import { PAGINATION_PILL_HEIGHT, PaginationPill } from '@/ui/PaginationPill'
import type { CardSlide } from './card-slides'
import { NewCardSlide } from './NewCardSlide'
import type { FilledCards } from './use-home-cards'

const SIDE = 28
const GAP = 16
const SPACE_BELOW = 24

export type CardsCarouselProps = {
  cards: FilledCards
  onCardPress: (cardId: string) => void
  onNewCardPress: () => void
}

/**
 * Rounded up, so that a fraction of a pixel never cuts the card's lower edge.
 */
const carouselHeight = (face: number) => Math.ceil(face / CARD_PERSPECTIVE_ASPECT_RATIO) + SPACE_BELOW

/** Holds the carousel's place, dots included. */
export const CardsPlaceholder = () => <View style={{ height: carouselHeight(useLayoutWidth().width - 2 * SIDE) + PAGINATION_PILL_HEIGHT }} />

export function CardsCarousel({ cards, onCardPress, onNewCardPress }: CardsCarouselProps) {
  // run is the key of the carousel: when it changes, React mounts a new one instead of keeping the
  // old scroll position.
  const { slides, chip, activeIndex, onSettle, run } = cards
  // A press on a dot only scrolls through this handle. The index itself changes once the carousel
  // settles.
  const carousel = useRef<PagedCarouselHandle>(null)
  // With a width of 390 the face is 334. A page is 350 wide, and its padding of 8 on either side
  // leaves 334 again, with 16 between two faces.
  const face = useLayoutWidth().width - 2 * SIDE
  const height = carouselHeight(face)
  return (
    <View style={{ alignItems: 'center' }}>
      <PagedCarousel
        key={run}
        ref={carousel}
        slides={slides}
        width={face + GAP}
        height={height}
        onSettle={onSettle}
        renderSlide={({ item, animationValue }) => (
          <View style={{ height, paddingHorizontal: GAP / 2, paddingBottom: SPACE_BELOW }}>
            <CarouselSlideFocus animationValue={animationValue}>
              <Slide slide={item} chip={chip} onCardPress={onCardPress} onNewCardPress={onNewCardPress} />
            </CarouselSlideFocus>
          </View>
        )}
      />
      <PaginationPill count={slides.length} activeIndex={activeIndex} onIndexPress={(index) => carousel.current?.scrollTo(index)} />
    </View>
  )
}

type SlideProps = Omit<CardsCarouselProps, 'cards'> & { slide: CardSlide; chip: string | null }

function Slide({ slide, chip, onCardPress, onNewCardPress }: SlideProps) {
  const { t } = useTranslation()
  if (slide.kind === 'new') {
    return (
      <TapArea pressedOpacity={0.8} onPress={onNewCardPress} accessibilityLabel={t('home.newCardTitle')}>
        <NewCardSlide />
      </TapArea>
    )
  }
  const { card } = slide
  // An unknown chip is null and is dropped here, or the label would read "null" aloud.
  const label = [t('home.getCardTitle'), `••${card.last4}`, chip].filter(Boolean).join(' ')
  return (
    <TapArea pressedOpacity={0.8} onPress={() => onCardPress(card.id)} accessibilityLabel={label}>
      <CardPerspective card={card} chip={chip} />
    </TapArea>
  )
}
