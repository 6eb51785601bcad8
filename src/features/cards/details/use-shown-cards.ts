import { useCallback, useEffect, useLayoutEffect, useReducer, useRef } from 'react'
import { getCardSecrets, type CardSecrets } from '@/api'
import { useAppLockStore } from '@/session'
import { copyText } from '@/ui'
import { useIsThere } from '@/ui/hooks'
import type { CardModel } from '../card-model'
import { faceOf, hasSecrets, nextShown, NOTHING_SHOWN } from './shown-cards'

/** Reads a card's secrets as soon as it is in front of its owner, so that turning and copying need not wait. */
export function useShownCards(active: CardModel, showError: (error: unknown) => void) {
  const [shown, dispatch] = useReducer(nextShown, NOTHING_SHOWN)
  const latest = useRef(shown)
  useLayoutEffect(() => void (latest.current = shown))
  const readInAdvance = useRef(new Set<string>())
  const isThere = useIsThere()

  const read = useCallback(async (cardId: string): Promise<CardSecrets> => {
    try {
      const secrets = await getCardSecrets(cardId)
      dispatch({ does: 'answer', cardId, secrets })
      return secrets
    } catch (error) {
      // Another call for the same card may have been answered meanwhile.
      const known = latest.current.secrets[cardId]
      if (known) return known
      throw error
    }
  }, [])

  const { id } = active
  const known = shown.secrets[id]
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const isReadable = hasSecrets(active) && !known && !isLocked
  useEffect(() => {
    // At a start the page is first drawn just before the lock closes.
    if (!isReadable || readInAdvance.current.has(id) || useAppLockStore.getState().isLocked) return
    readInAdvance.current.add(id)
    read(id).catch(() => dispatch({ does: 'fail', cardId: id, asked: false }))
  }, [id, isReadable, read])

  const turn = () => {
    dispatch({ does: 'turn', cardId: id })
    if (shown.revealedId === id || known) return
    read(id).catch((error) => {
      dispatch({ does: 'fail', cardId: id, asked: true })
      showError(error)
    })
  }

  const copyNumber = async () => {
    try {
      const { pan } = known ?? (await read(id))
      // Whoever has left the page no longer expects a number among what they copy.
      if (isThere.current) await copyText(pan)
    } catch (error) {
      showError(error)
    }
  }

  return {
    revealedId: shown.revealedId,
    faceFor: (card: CardModel) => faceOf(card, shown),
    turn,
    turnBack: () => dispatch({ does: 'turn back' }),
    copyNumber: hasSecrets(active) ? copyNumber : undefined,
  }
}
