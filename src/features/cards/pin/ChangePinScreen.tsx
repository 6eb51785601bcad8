/*
 * Replaces the PIN of a card by one that is typed once. Digits gather in `pin` until the button in
 * the footer, enabled from the full length on, sends them. Success opens a dialog, and it is the
 * dialog's button that calls `onChanged`.
 */
import { useState } from 'react'
import { showError } from '@/failures'
import { useTranslation } from '@/i18n'
import { AlertModal, Button } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { CARD_PIN_LENGTH, withDigit } from './pin-entry'
import { PinEntryBody } from './PinEntryBody'
import { useSendPin } from './use-send-pin'

type ChangePinScreenProps = { cardId: string; onBack: () => void; onChanged: () => void }

export function ChangePinScreen({ cardId, onBack, onChanged }: ChangePinScreenProps) {
  const { t } = useTranslation()
  const { sendPin, isSending } = useSendPin(cardId)
  const [pin, setPin] = useState('')
  const [hasChanged, setChanged] = useState(false)
  // Takes a function, so that two quick digits both count: each builds on the newest PIN, not on
  // the one last drawn. While a PIN is being sent, typing and erasing do nothing.
  const change = (next: (pin: string) => string) => {
    if (!isSending) setPin(next)
  }
  const send = () =>
    sendPin(pin, {
      onSuccess: () => setChanged(true),
      // Empties the entry, so that another attempt begins at the first digit.
      onError: (error) => {
        setPin('')
        showError(error)
      },
    })
  return (
    <>
      <AppScreenShell
        scrollable={false}
        onBack={onBack}
        footer={
          <Button fullWidth disabled={pin.length < CARD_PIN_LENGTH} loading={isSending} onPress={send}>
            {t('cards.changePin.title')}
          </Button>
        }
      >
        <PinEntryBody
          title={t('cards.changePin.title')}
          subtitle={t('cards.changePin.subtitle')}
          filledCount={pin.length}
          bottomGap={48}
          onDigit={(digit) => change((digits) => withDigit(digits, digit))}
          onBackspace={() => change((digits) => digits.slice(0, -1))}
        />
      </AppScreenShell>
      <AlertModal
        open={hasChanged}
        onOpenChange={setChanged}
        tone="success"
        heading={t('cards.changePin.successTitle')}
        body={t('cards.changePin.successBody')}
        primary={{ label: t('cards.changePin.okay'), onPress: onChanged }}
      />
    </>
  )
}
