/*
 * Takes a card's new PIN in two entries and sends it as soon as they agree, without a button. Each
 * press runs through `nextPinEntry`, and the result goes into a ref and into state: the ref
 * decides what the next press does, the state what is drawn. A failed request begins again from
 * nothing.
 */
import { useRef, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { showError } from '@/failures'
import { useTranslation } from '@/i18n'
import { useBackRules } from '@/navigation'
import { toast } from '@/ui'
import { AppScreenBackground, AppScreenShell } from '@/ui/layout'
import { isConfirmed, nextPinEntry, NO_PIN, type PinEntry } from './pin-entry'
import { PinEntryBody } from './PinEntryBody'
import { useSendPin } from './use-send-pin'

type SetCardPinScreenProps = { cardId: string; onCancel: () => void; onDone: () => void }

/** A card's first PIN, typed twice. */
export function SetCardPinScreen({ cardId, onCancel, onDone }: SetCardPinScreenProps) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const { sendPin, isSending } = useSendPin(cardId)
  const [entry, setEntry] = useState(NO_PIN)
  // Two quick thumbs type faster than the page is drawn.
  const latest = useRef(entry)
  // All changes go through here, or the ref and the page would drift apart.
  const change = (next: PinEntry) => {
    latest.current = next
    setEntry(next)
  }

  // After 1234 and 123, a further 4 confirms the PIN and sends it. The ref is confirmed from then
  // on, so the check at the top drops a fifth press even before `isSending` is drawn, and nothing
  // is sent twice.
  const type = (digit: number) => {
    if (isConfirmed(latest.current)) return
    const next = nextPinEntry(latest.current, digit)
    change(next)
    if (next.isMismatch) toast.show(t('cards.setPin.mismatch'), { tone: 'error', restart: true })
    if (!isConfirmed(next)) return
    const onError = (error: unknown) => {
      startOver()
      showError(error)
    }
    sendPin(next.digits, { onSuccess: onDone, onError })
  }
  const erase = () => {
    const { current } = latest
    if (!isConfirmed(current)) change({ ...current, digits: current.digits.slice(0, -1), isMismatch: false })
  }
  // Nobody has to wait for an answer.
  const isConfirming = entry.first !== undefined && !isSending
  const startOver = () => change(NO_PIN)
  // Back during the second entry returns to the first, just as the button in the header does. Once
  // the PIN is being sent `isConfirming` is false, and back leaves the page.
  useBackRules(() => {
    if (isConfirming) startOver()
    return isConfirming
  }, !isConfirming)

  return (
    <AppScreenBackground>
      <AppScreenShell scrollable={false} glow onBack={isConfirming ? startOver : onCancel}>
        <PinEntryBody
          title={t(entry.first === undefined ? 'cards.setPin.title' : 'cards.setPin.confirmTitle')}
          subtitle={t('cards.setPin.subtitle')}
          filledCount={entry.digits.length}
          error={entry.isMismatch}
          isSending={isSending}
          bottomGap={bottom + 46}
          onDigit={type}
          onBackspace={erase}
        />
      </AppScreenShell>
    </AppScreenBackground>
  )
}
