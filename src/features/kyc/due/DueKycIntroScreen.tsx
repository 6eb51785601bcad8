import { useState } from 'react'
import { useCards } from '@/features/cards'
import { KycIntroScreen } from '../pages'

export function DueKycIntroScreen(ways: { onBack: () => void; onStart: () => void; onUseHosted: () => void }) {
  const cards = useCards()
  // Later news would change the words while people read them.
  const [hasCard] = useState(cards.length > 0)
  return <KycIntroScreen {...ways} hasCard={hasCard} />
}
