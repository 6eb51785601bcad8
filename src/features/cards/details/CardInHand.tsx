import { useRef } from 'react'
import { View } from 'react-native'
import { useDynamicErrorToast } from '@/failures'
import { copyText, Toast, TouchShield } from '@/ui'
import { spacingTokens } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCardPinStore } from '../card-pin-store'
import { CardCarousel, type CardCarouselHandle } from '../face/CardCarousel'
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
  const { showError, visible, message, tone } = useDynamicErrorToast()
  const { revealedId, faceFor, turn, turnBack, copyNumber } = useShownCards(active, showError)
  const { isActivating, activate, toggleBlock } = useCardChanges(showError)
  const { id, status } = active
  const needsPin = useCardPinStore(({ pinPendingCardIds }) => pinPendingCardIds.includes(id)) && ['active', 'locked'].includes(status)
  const carousel = useRef<CardCarouselHandle>(null)
  // Until the next card has come to rest, the rows are those of the last one: a press then would block the wrong card.
  const ifSeen = (action: () => void) => () => {
    if (carousel.current?.seenCardId() === id) action()
  }
  return (
    <>
      <Toast visible={visible} message={message} tone={tone} />
      <CardCarousel
        ref={carousel}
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
        {needsPin && <PinPrompt onPress={ifSeen(() => onSetPin(id))} />}
        <CardActions
          card={active}
          isRevealed={revealedId === id}
          isActivating={isActivating}
          onActivate={ifSeen(() => activate(active))}
          onTurn={ifSeen(turn)}
          onToggleBlock={ifSeen(() => {
            turnBack()
            toggleBlock(active)
          })}
          onSettings={ifSeen(() => onSettings(id))}
        />
        {/* With the card's status its rows change places. */}
        <TouchShield since={`${id} ${status}`} />
      </View>
    </>
  )
}
