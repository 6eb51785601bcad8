import { getRainKycStatus, KYC_STATUS_QUERY_KEY, type RainKycStatus } from '@/api'
import { KycWaitScreen } from '../pages'
import { KYC_TERMS_RECORD_GRACE_POLLS } from '../rhythm'
import { useStatusWait } from '../use-status-wait'
import { resolveKycEntry, resolveKycVerdict, type KycVerdict } from './verdict'

type KycPendingScreenProps = {
  /** Without a verdict: refused, but not for good. */
  onSettled: (verdict: KycVerdict | null, status: RainKycStatus) => void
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
        return verdict === 'terms' ? grace-- <= 0 : verdict !== null || resolveKycEntry(status) === 'result'
      }
    },
    onSettled: (status) => onSettled(resolveKycVerdict(status), status),
  })
  return <KycWaitScreen answers={answers} onSkip={onSkip} />
}
