/*
 * Gives the status reader, its query key and the `isSettled` test to `useStatusWait`, draws the
 * answers on the shared wait page, and leaves the settled status to `onSettled`.
 */
import { DUE_KYC_STATUS_QUERY_KEY, getKycStatus, type DueKycStatus } from '@/api'
import { KycWaitScreen } from '../pages'
import { useStatusWait } from '../use-status-wait'
import { isSettled } from './verdict'

type DueKycPendingScreenProps = { onSettled: (status: DueKycStatus) => void; onSkip?: () => void }

/** Waits for the provider's decision. */
export function DueKycPendingScreen({ onSettled, onSkip }: DueKycPendingScreenProps) {
  const answers = useStatusWait({ read: getKycStatus, queryKey: DUE_KYC_STATUS_QUERY_KEY, begin: () => isSettled, onSettled })
  return <KycWaitScreen answers={answers} onSkip={onSkip} />
}
