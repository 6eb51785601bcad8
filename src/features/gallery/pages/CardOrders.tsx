/*
 * Walks through getting a card: the offer, the card being made and landing, and the PIN screens.
 * The offer and PIN states come from small tables, one full-screen button for each entry, and
 * every way out closes the screen again. Most entries open a whole screen, but two PIN states are
 * drawn from the bare entry body, because they are handed in as fixed props.
 */
import { CardArrival, CardOffer, ChangePinScreen, PinEntryBody, SetCardPinScreen } from '@/features/cards/screens'
import { useTranslation } from '@/i18n'
import { AppScreenBackground, AppScreenShell } from '@/ui/layout'
import { FullScreen } from '../FullScreen'
import { playedCard } from '../played-card'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Made once at module load and shared. The arrival gets the whole card, the PIN screens just its
 * id.
 */
const card = playedCard('one', '4821')

/**
 * Button name to offer state. Only 'verify' also switches the benefits shown; the other three use
 * 'spend'.
 */
const OFFERS = { 'One is left': 'free', 'The check comes first': 'verify', 'None is left': 'limit', 'Not known yet': 'unknown' } as const

/**
 * Two moments that are hard to hold on to in a live screen: no digits filled with the error
 * showing, and all four filled while sending. The entry is spread into PinEntryBody, so its keys
 * must be prop names of that body.
 */
const PINS = { 'Other PIN than before': { filledCount: 0, error: true }, 'PIN on its way': { filledCount: 4, isSending: true } }

/**
 * Digits and backspace go nowhere, so the filled count stays as the table sets it.
 */
const ignore = () => {}

export default function CardOrders() {
  const { t } = useTranslation()
  return (
    <Samples>
      <Sample title="Offer">
        <SideBySide>
          {Object.entries(OFFERS).map(([name, offer]) => (
            <FullScreen key={name} name={name}>
              {(close) => <CardOffer offer={offer} benefits={offer === 'verify' ? 'verify' : 'spend'} onBack={close} onContinue={close} />}
            </FullScreen>
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Order">
        <SideBySide>
          <FullScreen name="Card is being made">{(close) => <CardArrival card={card} isReady={false} onClose={close} />}</FullScreen>
          <FullScreen name="Card lands">{(close) => <CardArrival card={card} isReady onClose={close} />}</FullScreen>
        </SideBySide>
      </Sample>
      <Sample title="PIN">
        <SideBySide>
          <FullScreen name="First PIN">{(close) => <SetCardPinScreen cardId={card.id} onCancel={close} onDone={close} />}</FullScreen>
          {Object.entries(PINS).map(([name, state]) => (
            <FullScreen key={name} name={name}>
              {(close) => (
                <AppScreenBackground>
                  <AppScreenShell scrollable={false} glow onBack={close}>
                    <PinEntryBody
                      title={t('cards.setPin.confirmTitle')}
                      subtitle={t('cards.setPin.subtitle')}
                      bottomGap={46}
                      onDigit={ignore}
                      onBackspace={ignore}
                      {...state}
                    />
                  </AppScreenShell>
                </AppScreenBackground>
              )}
            </FullScreen>
          ))}
          <FullScreen name="Another PIN">{(close) => <ChangePinScreen cardId={card.id} onBack={close} onChanged={close} />}</FullScreen>
        </SideBySide>
      </Sample>
    </Samples>
  )
}
