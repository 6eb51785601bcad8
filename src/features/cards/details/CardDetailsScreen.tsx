/*
 * Lays out the page of a person's cards: the spending balance, the cards with their actions, and
 * the movements of the card in front. The screen holds only the id last swiped to; `CardInHand`
 * reports a new one, and the other sections follow on the next render.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useRefreshBalances } from '@/api'
import { useTranslation } from '@/i18n'
import { AppHeaderCircleButton } from '@/ui/header-buttons'
import { AppScreenShell } from '@/ui/layout'
import { useCards } from '../use-cards'
import { CardInHand } from './CardInHand'
import { CardMovementsSection } from './CardMovementsSection'
import { SpendingBalanceSection } from './SpendingBalanceSection'

/** Each action names the card in front, which need not be the one that the page was opened for. */
type CardAction = (cardId: string) => void

type CardDetailsScreenProps = {
  initialCardId: string
  onClose: () => void
  onAddCard: () => void
  onSettings: CardAction
  onTopUpFromBalance: CardAction
  /** Absent: nothing can be taken out. */
  onWithdraw?: CardAction
  onSeeAllTransactions: CardAction
  onSetPin: CardAction
}

export function CardDetailsScreen(props: CardDetailsScreenProps) {
  const { initialCardId, onClose, onAddCard, onSettings, onTopUpFromBalance, onWithdraw, onSeeAllTransactions, onSetPin } = props
  const { t } = useTranslation()
  const { refreshing, onRefresh } = useRefreshBalances()
  const cards = useCards()
  const [activeId, setActiveId] = useState(initialCardId)
  // Opened for card a and swiped to b, the page shows b; should b leave the list it falls back to
  // a, and without a to the first card left. With no cards at all it draws nothing.
  const active = [activeId, initialCardId].map((id) => cards.find((card) => card.id === id)).find(Boolean) ?? cards[0]
  if (!active) return null
  // Actions take this id and not `activeId`, which may still name a card that has left the list.
  const { id } = active
  return (
    <AppScreenShell
      glow
      onClose={onClose}
      headerRight={<AppHeaderCircleButton label={t('cards.issueNewCard')} onPress={onAddCard} />}
      refreshing={refreshing}
      onRefresh={onRefresh}
    >
      <View style={{ gap: 24, paddingTop: 16 }}>
        <SpendingBalanceSection onAddFunds={() => onTopUpFromBalance(id)} onRemoveFunds={onWithdraw && (() => onWithdraw(id))} />
        <CardInHand cards={cards} active={active} onActiveCardChange={setActiveId} onSettings={onSettings} onSetPin={onSetPin} />
        <CardMovementsSection cardId={id} onSeeAll={onSeeAllTransactions} />
      </View>
    </AppScreenShell>
  )
}
