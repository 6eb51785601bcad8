import { useState } from 'react'
import { useCardPresence } from '@/features/cards'
import { KycIntroScreen } from '../pages'

export function DueKycIntroScreen(ways: { onBack: () => void; onStart: () => void; onUseHosted: () => void }) {
  const presence = useCardPresence()
  // As far as anybody knew when the page opened. Later news would change the words while people read them.
  const [hasCard] = useState(presence === 'some')
  return <KycIntroScreen {...ways} hasCard={hasCard} />
}
