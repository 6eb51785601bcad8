/*
 * Changes a card's PIN; giving up and succeeding both lead one page back.
 */
import { ChangePinScreen } from '@/features/cards/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function ChangePinRoute() {
  const { id: cardId = '' } = useRouteParams()
  const goBack = useGoBack()
  return <ChangePinScreen cardId={cardId} onBack={goBack} onChanged={goBack} />
}
