import { detectCardNetwork, formatCompactCardNumber, getCardLastFour } from '@/money'
import type { CardEntryDraft } from '../card-entry'
import type { CardRecipient } from '../recipient'

/** The number says whose card it is. Date and CVV go no further. */
export function cardEntryToRecipient({ cardNumber }: CardEntryDraft): CardRecipient {
  const lastFour = getCardLastFour(cardNumber)
  const network = detectCardNetwork(cardNumber) ?? 'mastercard'
  return {
    id: `card-new-${lastFour}`,
    kind: 'card',
    title: formatCompactCardNumber(lastFour),
    subtitle: network === 'visa' ? 'Visa' : 'Mastercard',
    lastFour,
    network,
    cardNumber: cardNumber.trim(),
  }
}
