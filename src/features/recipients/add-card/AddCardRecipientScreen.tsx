/*
 * Puts the texts for adding a card on the shared card entry page. On continuing, the typed draft
 * is turned into a recipient first, so the caller never receives the expiry date or the CVV.
 */
import { useTranslation } from '@/i18n'
import { CardEntryScreen } from '../card-entry'
import type { CardRecipient } from '../recipient'
import { cardEntryToRecipient } from './typed-card'

export function AddCardRecipientScreen({ onBack, onContinue }: { onBack: () => void; onContinue: (recipient: CardRecipient) => void }) {
  const { t } = useTranslation()
  return (
    <CardEntryScreen
      title={t('send.addCard.title')}
      continueLabel={t('send.addCard.continue')}
      disclaimer={t('send.addCard.disclaimer')}
      onBack={onBack}
      onContinue={(draft) => onContinue(cardEntryToRecipient(draft))}
    />
  )
}
