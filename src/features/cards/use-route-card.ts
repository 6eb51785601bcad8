import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'
import type { CardModel } from './card-model'
import { useCard } from './use-cards'

/** The card that the page's address names. A page without one goes back as soon as that is known. */
export function useRouteCard(): CardModel | undefined {
  const { card, ready } = useCard(useRouteParams().id)
  useOnceInFront(ready && !card, useGoBack())
  return card
}
