import { View } from 'react-native'
import { useDynamicErrorToast } from '@/failures'
import { copyText, Toast, TouchShield } from '@/ui'
import { spacingTokens } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCardPinStore } from '../card-pin-store'
import { CardCarousel } from '../face/CardCarousel'
import { CardActions, PinPrompt } from './CardActions'
import { useCardChanges } from './use-card-changes'
import { useShownCards } from './use-shown-cards'

type CardInHandProps = {
  cards: CardModel[]
  active: CardModel
  onActiveCardChange: (cardId: string) => void
  onSettings: (cardId: string) => void
  onSetPin: (cardId: string) => void
}

/** The cards, and what can be done with the one in front. */
export function CardInHand({ cards, active, onActiveCardChange, onSettings, onSetPin }: CardInHandProps) {
  const { showError, showMessage, visible, message, tone } = useDynamicErrorToast()
  const { revealedId, faceFor, turn, turnBack, copyNumber } = useShownCards(active, showError)
  const { isActivating, activate, toggleBlock } = useCardChanges({ showError, showMessage })
  const { id, status } = active
  const needsPin = useCardPinStore(({ pinPendingCardIds }) => pinPendingCardIds.includes(id)) && ['active', 'locked'].includes(status)
  return (
    <>
      <Toast visible={visible} message={message} tone={tone} />
      <CardCarousel
        cards={cards}
        activeCardId={id}
        revealedCardId={revealedId}
        faceFor={faceFor}
        onActiveCardChange={(cardId) => {
          // A swipe may also come back to where it began.
          if (cardId === id) return
          turnBack()
          onActiveCardChange(cardId)
        }}
        onCopyNumber={copyNumber}
        onCopyField={copyText}
      />
      <View style={{ gap: 16, marginHorizontal: spacingTokens.screenPadding }}>
        {needsPin && <PinPrompt onPress={() => onSetPin(id)} />}
        <CardActions
          card={active}
          isRevealed={revealedId === id}
          isActivating={isActivating}
          onActivate={() => activate(active)}
          onTurn={turn}
          onToggleBlock={() => {
            turnBack()
            toggleBlock(active)
          }}
          onSettings={() => onSettings(id)}
        />
        {/* With the card's status its rows change places. */}
        <TouchShield since={`${id} ${status}`} />
      </View>
    </>
  )
}
