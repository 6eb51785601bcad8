import { useImperativeHandle, useRef, type Ref } from 'react'
import { View } from 'react-native'
import { CarouselSlideFocus } from '@/ui'
import { useLayoutWidth } from '@/ui/layout'
import { PagedCarousel, type PagedCarouselHandle } from '@/ui/PagedCarousel'
import { PaginationPill } from '@/ui/PaginationPill'
import type { CardModel } from '../card-model'
import { CARD_PERSPECTIVE } from './CardFlipFaces'
import { CardHero, HERO_MARGIN } from './CardHero'
import { CARD_FACE_ASPECT_RATIO } from './CardSurface'

const SHADOW = 40

/** The room that a turning card takes above and below itself: its near edge is taller than the card. */
export function carouselRooms(width: number) {
  const face = width - 2 * HERO_MARGIN
  const height = Math.ceil(face / CARD_FACE_ASPECT_RATIO)
  const above = Math.ceil(((height * CARD_PERSPECTIVE) / (CARD_PERSPECTIVE - face / 2) - height) / 2)
  const below = Math.max(above, SHADOW)
  return { above, below, height: above + height + below }
}

/** The card that is seen, which becomes the active one when it has come to rest. */
export type CardCarouselHandle = { seenCardId: () => string | undefined }

type CardCarouselProps = {
  cards: CardModel[]
  activeCardId?: string
  revealedCardId?: string
  /** What to draw for a card, with a number that the person may see. */
  faceFor: (card: CardModel) => CardModel
  /** Called once a swipe, or a press on a dot, has come to rest. */
  onActiveCardChange: (cardId: string) => void
  onCopyNumber?: () => void
  onCopyField?: (text: string) => void
  ref?: Ref<CardCarouselHandle>
}

export function CardCarousel({ cards, activeCardId, revealedCardId, faceFor, onActiveCardChange, onCopyNumber, onCopyField, ref }: CardCarouselProps) {
  const { width } = useLayoutWidth()
  const carousel = useRef<PagedCarouselHandle>(null)
  useImperativeHandle(ref, () => ({ seenCardId: () => cards[carousel.current?.nearest() ?? -1]?.id }), [cards])
  const { above, below, height } = carouselRooms(width)
  const activeIndex = Math.max(
    0,
    cards.findIndex(({ id }) => id === activeCardId),
  )
  return (
    <View style={{ gap: 24 }}>
      <View style={{ marginTop: -above, marginBottom: -below }}>
        <PagedCarousel
          key={[...cards.map(({ id }) => id), width].join(':')}
          ref={carousel}
          slides={cards}
          width={width}
          height={height}
          firstIndex={activeIndex}
          onSettle={(index) => cards[index] && onActiveCardChange(cards[index].id)}
          renderSlide={({ item, animationValue }) => (
            <View style={{ height, paddingTop: above, paddingBottom: below }}>
              <CarouselSlideFocus animationValue={animationValue}>
                <CardHero
                  card={faceFor(item)}
                  revealed={item.id === revealedCardId}
                  onCopyNumber={item.id === activeCardId ? onCopyNumber : undefined}
                  onCopyField={onCopyField}
                />
              </CarouselSlideFocus>
            </View>
          )}
        />
      </View>
      <PaginationPill count={cards.length} activeIndex={activeIndex} onIndexPress={(index) => carousel.current?.scrollTo(index)} />
    </View>
  )
}
