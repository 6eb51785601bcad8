/*
 * Works out one status for the bank check from the check itself and, failing that, from the
 * account record. It then shows a placeholder, shows the status page, or sends the person into the
 * verification flow. The flow starts by itself only with a fresh answer and the page in front; a
 * failed read never starts it.
 */
import { useIsFocused } from 'expo-router'
import { isDueDiligenceInReview, isDueKycUnderReview, useDueKycApproved, useDueKycStatus, useLastingFailure } from '@/api'
import { useTranslation } from '@/i18n'
import { useAccountUserData } from '../record'
import { buildProfileKycFields } from './kyc-fields'
import { ProfileDueDiligenceNotice } from './ProfileDueDiligenceNotice'
import { ProfileKycStatusPlaceholder, ProfileKycStatusScreen } from './ProfileKycStatusScreen'
import { hasKycStatusScreen, useEnterKycFlow } from './use-enter-kyc-flow'

type ProfileDueKycScreenProps = {
  onBack: () => void
  onStartVerification: () => void
  onStartHostedVerification: () => void
  onOpenDueDiligence: (requestId: string) => void
  onContactSupport: () => void
}

/** How the check for bank money stands, with what is still asked for, or the way into it. */
export function ProfileDueKycScreen({ onBack, onStartVerification, onStartHostedVerification, onOpenDueDiligence, onContactSupport }: ProfileDueKycScreenProps) {
  const { t, i18n } = useTranslation()
  const { kyc, isComplete } = useAccountUserData()
  const check = useDueKycStatus()
  const { data, error } = useLastingFailure('check', check)
  const { approved } = useDueKycApproved()
  const isInFront = useIsFocused()
  // Either an answer or a lasting error will do. Before that the fallback status below is not
  // trusted to choose a page.
  const isSettled = data !== undefined || error !== null
  // The check's own answer comes first, and an approved one whose requests are all in review
  // counts as pending. Without an answer the record decides: approved stays approved, anything
  // else becomes not_started, which has no status page and so leaves the placeholder with its
  // retry.
  const status = data ? (isDueKycUnderReview(data) ? 'pending' : data.status) : approved ? 'approved' : 'not_started'
  const hasStatus = isSettled && hasKycStatusScreen(status)
  // An old status would begin a check anew that has just been finished.
  useEnterKycFlow(
    isInFront && data !== undefined && !check.isFetching && !hasStatus,
    status === 'resubmission_required' ? onStartHostedVerification : onStartVerification,
  )

  // With a status such as not_started the placeholder stays up while the effect above leads away.
  if (!hasStatus)
    return <ProfileKycStatusPlaceholder onBack={onBack} hasFailed={error !== null && !data} isReading={check.isFetching} onRetry={() => void check.refetch()} />
  // When the record says approved but the check could not be read, the requests are null, and the
  // notice offers another read. Only a rejected person gets a retry here, as a button: rejected
  // has a status page, so the effect does not send them off.
  return (
    <ProfileKycStatusScreen
      status={status}
      title={t('profile.account.kycDueTitle')}
      fields={isComplete ? buildProfileKycFields(kyc.profile, i18n.language) : null}
      notice={
        <ProfileDueDiligenceNotice
          requests={data?.dueDiligence?.filter((request) => !isDueDiligenceInReview(request)) ?? null}
          onOpen={onOpenDueDiligence}
          onRetry={() => void check.refetch()}
          onContactSupport={onContactSupport}
        />
      }
      onBack={onBack}
      onContactSupport={onContactSupport}
      onRetry={status === 'rejected' ? onStartVerification : undefined}
    />
  )
}
