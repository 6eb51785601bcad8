import { getRainKycStatus, KYC_STATUS_QUERY_KEY, type RainKycStatus } from '@/api'
import { KycWaitScreen } from '../pages'
import { KYC_TERMS_RECORD_GRACE_POLLS } from '../rhythm'
import { useStatusWait } from '../use-status-wait'
import { resolveKycVerdict, type KycVerdict } from './verdict'

type KycPendingScreenProps = {
  onSettled: (verdict: KycVerdict, status: RainKycStatus) => void
  onSkip?: () => void
  /** "terms" once somebody has accepted them: the issuer may need a while to note it. */
  currentVerdict: KycVerdict | null
}

/** Waits for the card issuer's verdict. */
export function KycPendingScreen({ onSettled, onSkip, currentVerdict }: KycPendingScreenProps) {
  const answers = useStatusWait({
    read: getRainKycStatus,
    queryKey: KYC_STATUS_QUERY_KEY,
    begin: () => {
      let grace = currentVerdict === 'terms' ? KYC_TERMS_RECORD_GRACE_POLLS : 0
      return (status) => {
        const verdict = resolveKycVerdict(status)
        return verdict === 'terms' ? grace-- <= 0 : verdict !== null
      }
    },
    onSettled: (status) => {
      const verdict = resolveKycVerdict(status)
      if (verdict) onSettled(verdict, status)
    },
  })
  return <KycWaitScreen answers={answers} onSkip={onSkip} />
}
