import { KycIntroScreen } from '../pages'
import { useHasCard } from './use-has-card'

export const DueKycIntroScreen = (ways: { onBack: () => void; onStart: () => void; onUseHosted: () => void }) => <KycIntroScreen {...ways} hasCard={useHasCard()} />
