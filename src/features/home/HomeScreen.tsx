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

const HELD = { pointerEvents: 'none', 'aria-hidden': true, style: { opacity: 0 } } as const

/** Keeps its place empty until it is known to belong there: nothing that can be pressed may move. */
const Held = ({ until, children }: { until: boolean; children: ReactNode }) => <View {...(!until && HELD)}>{children}</View>

export function HomeScreen({ header, onDeposit, onSend, onSwap, onOpenCard, onNewCard, onSeeAll }: HomeScreenProps) {
  const cards = useHomeCards()
  const isOnNewCard = cards.is === 'filled' && cards.isOnNewCard
  return (
    <HomeFrame header={header}>
      {isOnNewCard ? <NewCardHeader /> : <BalanceSection />}
      {cards.is === 'expected' && <CardsPlaceholder />}
      {cards.is === 'filled' && <CardsCarousel cards={cards} onCardPress={onOpenCard} onNewCardPress={onNewCard} />}
      {isOnNewCard ? (
        <OpenCardAction onPress={onNewCard} />
      ) : (
        <Held until={cards.is !== 'unknown'}>
          <View style={{ paddingTop: cards.is === 'empty' ? SPACE_WITHOUT_CARDS : 0 }}>
            <QuickActions onDeposit={onDeposit} onSend={onSend} onSwap={onSwap} />
          </View>
        </Held>
      )}
      <View style={{ gap: 16 }}>
        {cards.is === 'empty' && (
          <Held until={cards.isOffered}>
            <GetCardRow onPress={onNewCard} />
          </Held>
        )}
        {cards.is !== 'unknown' && <MovementsSection onSeeAll={onSeeAll} />}
      </View>
    </HomeFrame>
  )
}
