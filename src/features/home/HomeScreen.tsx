import type { ReactNode } from 'react'
import { View } from 'react-native'
import { BalanceSection } from './balance/BalanceSection'
import { CardsCarousel, CardsPlaceholder } from './cards/CardsCarousel'
import { GetCardRow } from './cards/GetCardRow'
import { NewCardHeader, OpenCardAction } from './cards/NewCardOffer'
import { useHomeCards } from './cards/use-home-cards'
import type { HomeHeaderProps } from './header/HomeHeaderRow'
import { QuickActions } from './header/QuickActions'
import { HomeFrame } from './HomeFrame'
import { MovementsSection } from './movements/MovementsSection'

type HomeScreenProps = {
  header?: HomeHeaderProps
  onDeposit: () => void
  onSend: () => void
  onSwap: () => void
  onOpenCard: (cardId: string) => void
  onNewCard: () => void
  onSeeAll: () => void
}

/** Added to the gap above the quick actions where there are no cards between them and the balance. */
const SPACE_WITHOUT_CARDS = 40

const HELD = { pointerEvents: 'none', 'aria-hidden': true } as const

/** Cannot be pressed, and so may move, until it is known to belong there. What may not belong there at all is not seen either. */
const Held = ({ until, isSeen = false, children }: { until: boolean; isSeen?: boolean; children: ReactNode }) => (
  <View {...(!until && { ...HELD, style: { opacity: isSeen ? 0.4 : 0 } })}>{children}</View>
)

export function HomeScreen({ header, onDeposit, onSend, onSwap, onOpenCard, onNewCard, onSeeAll }: HomeScreenProps) {
  const cards = useHomeCards()
  const isOnNewCard = cards.is === 'filled' && cards.isOnNewCard
  const isKnown = cards.is !== 'unknown'
  // Whoever is new here has none, so this is what home looks like until somebody knows.
  const hasNoCards = cards.is === 'empty' || !isKnown
  return (
    <HomeFrame header={header}>
      {isOnNewCard ? <NewCardHeader /> : <BalanceSection />}
      {cards.is === 'expected' && <CardsPlaceholder />}
      {cards.is === 'filled' && <CardsCarousel cards={cards} onCardPress={onOpenCard} onNewCardPress={onNewCard} />}
      {isOnNewCard ? (
        <OpenCardAction onPress={onNewCard} />
      ) : (
        <Held until={isKnown} isSeen>
          <View style={{ paddingTop: hasNoCards ? SPACE_WITHOUT_CARDS : 0 }}>
            <QuickActions onDeposit={onDeposit} onSend={onSend} onSwap={onSwap} />
          </View>
        </Held>
      )}
      <View style={{ gap: 16 }}>
        {hasNoCards && (
          <Held until={cards.is === 'empty' && cards.isOffered}>
            <GetCardRow onPress={onNewCard} />
          </Held>
        )}
        <MovementsSection isHeld={!isKnown} onSeeAll={onSeeAll} />
      </View>
    </HomeFrame>
  )
}
