import { useSetCardPin } from '@/api'
import { useCardPinStore } from '../card-pin-store'

/** The page hears how it ended only while it is there. The card's mark goes in any case. */
export function useSendPin(cardId: string) {
  const { mutateAsync, isPending } = useSetCardPin()
  const sendPin = (pin: string, then: { onSuccess: () => void; onError: (error: unknown) => void }) =>
    void mutateAsync({ cardId, pin }, then).then(
      () => useCardPinStore.getState().clearPinPending(cardId),
      () => {},
    )
  return { sendPin, isSending: isPending }
}
