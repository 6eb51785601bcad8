import type { CardSecrets } from '@/api'
import type { CardModel } from '../card-model'

/** What the person has seen of their cards on this page. It ends with the page, and stands nowhere else. */
export type ShownCards = {
  /** By the card's id. */
  secrets: Record<string, CardSecrets>
  /** Whose secrets could not be read. */
  failed: readonly string[]
  /** The card that lies on its front. */
  revealedId?: string
}

export const NOTHING_SHOWN: ShownCards = { secrets: {}, failed: [] }

export type ShownEvent =
  | { does: 'turn'; cardId: string }
  | { does: 'turn back' }
  | { does: 'answer'; cardId: string; secrets: CardSecrets }
  /** `asked`: by the person, and not by the page in advance. */
  | { does: 'fail'; cardId: string; asked: boolean }

/** Answers come late and in any order, so each counts for the card that it was asked for. */
export function nextShown(now: ShownCards, event: ShownEvent): ShownCards {
  switch (event.does) {
    case 'turn':
      return { ...now, revealedId: now.revealedId === event.cardId ? undefined : event.cardId }
    case 'turn back':
      return now.revealedId ? { ...now, revealedId: undefined } : now
    case 'answer':
      return { ...now, secrets: { ...now.secrets, [event.cardId]: event.secrets }, failed: now.failed.filter((id) => id !== event.cardId) }
    case 'fail': {
      const turnsBack = event.asked && now.revealedId === event.cardId
      return { ...now, failed: [...new Set([...now.failed, event.cardId])], revealedId: turnsBack ? undefined : now.revealedId }
    }
  }
}

export const hasSecrets = ({ status }: CardModel): boolean => status !== 'canceled' && status !== 'notActivated'

/** The card with all that is known of its number and code; an empty number is on its way. */
export function faceOf(card: CardModel, { secrets, failed }: ShownCards): CardModel {
  const known = secrets[card.id]
  if (known) return { ...card, number: known.pan, cvv: known.cvc }
  return hasSecrets(card) && !failed.includes(card.id) ? { ...card, number: '' } : card
}
