/*
 * Leads a person to the provider's hosted check page. `hostedStage` works out the current step
 * from the profile, the step last chosen here and the request id, and the screen draws the
 * matching page. The children report back through callbacks that either set `chosen` or leave the
 * screen. The link hook is switched by the `webview` stage, so name, country and agreements come
 * before it unless a `dueDiligenceId` is given. Closing an open page goes through `useLeavePage`,
 * which reads the status before it calls `onBack` or `onStatus`.
 */
import { useEffect, useState } from 'react'
import { getDueDiligenceLink, getKycHosted, isNoPendingCheckError, startKyc, useHostedLink, useMe, USER_ME_QUERY_KEY, type UserMe } from '@/api'
import { queryClient } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { useHiddenTabBar, useInFrontCheck } from '@/navigation'
import { Button } from '@/ui'
import { MiddleNote } from '../../frame'
import { HostedFrame, HostedLoader, HostedVerificationView } from '../../hosted'
import { KycCountryUnsupportedScreen } from '../../pages'
import { DueKycAgreementsScreen } from '../DueKycAgreementsScreen'
import { KycCountryScreen, KycNameScreen } from '../person'
import { readOutcomeAnew } from '../use-news-on-leaving'
import { hostedStage, type DueKycHostedStage } from './stage'
import { useLeavePage } from './use-leave-page'

type DueKycHostedScreenProps = {
  /** A further request, which skips everything before the page. */
  dueDiligenceId?: string
  onBack: () => void
  /** The check goes on without the person. */
  onStatus: () => void
}

/**
 * The order matters: the hosted page is asked for after the check has been started, and a failed
 * start rejects the whole call, so no link is requested then.
 */
async function openCheckPage() {
  await startKyc()
  return getKycHosted()
}

/** The check at the provider's page, after what has to be known before. */
export function DueKycHostedScreen({ dueDiligenceId, onBack, onStatus }: DueKycHostedScreenProps) {
  const { data: me } = useMe()
  const isInFront = useInFrontCheck()
  // Once set, this wins over the profile. Somebody with a full name and a country starts at
  // `agreements` with null here, and after `choose('webview')` a reloaded profile cannot move them
  // back.
  const [chosen, choose] = useState<DueKycHostedStage | null>(null)
  const stage = hostedStage(me, chosen, dueDiligenceId)
  const link = useHostedLink(
    ['kyc', 'due', 'hosted', dueDiligenceId ?? null],
    () => (dueDiligenceId ? getDueDiligenceLink(dueDiligenceId) : openCheckPage()),
    stage === 'webview',
  )
  // An ordinary check with its link at hand is left through a read of the status. For a further
  // request, or while the link is missing, closing is a plain `onBack`.
  const isPageOpen = stage === 'webview' && link.url !== null && !dueDiligenceId
  const { isLeaving, leave } = useLeavePage(isPageOpen, { back: onBack, status: onStatus })
  const close = isPageOpen ? leave : onBack
  useHiddenTabBar(stage === 'webview')
  // The function is returned, not called: it is the effect's cleanup and runs when the screen goes
  // away.
  useEffect(() => readOutcomeAnew, [])

  // The loader covers the page while the status is read. Pressing the cross again then does no
  // harm, because `leave` returns at once when it is already under way.
  if (isLeaving || stage === 'loading') {
    return (
      <HostedFrame onClose={close}>
        <HostedLoader />
      </HostedFrame>
    )
  }
  switch (stage) {
    // The country comes from the query cache at the moment of the press, because `me` in this
    // closure dates from the last drawing and may be older than what the name step has just saved.
    case 'name':
      return (
        <KycNameScreen
          persistToProfile
          onBack={onBack}
          onContinue={() => choose(queryClient.getQueryData<UserMe>(USER_ME_QUERY_KEY)?.country ? 'agreements' : 'country')}
        />
      )
    // These two exits follow an answer from the backend, so they first check that the screen is
    // still in front; a late answer must not move somebody who has gone elsewhere.
    case 'country':
      return (
        <KycCountryScreen
          onBack={onBack}
          onContinue={() => choose('agreements')}
          onUnsupported={() => choose('country-unsupported')}
          onExit={() => isInFront() && onBack()}
          onInReview={() => isInFront() && onStatus()}
        />
      )
    case 'country-unsupported':
      return <KycCountryUnsupportedScreen onContinueWithout={onBack} onChangeCountry={() => choose('country')} />
    case 'agreements':
      return <DueKycAgreementsScreen onBack={onBack} onContinue={() => choose('webview')} />
    // Only `webview` gets here, since `loading` has returned above. An error that says no check is
    // pending shows a note with a button out.
    default:
      return (
        <HostedVerificationView
          url={link.url}
          linkFailed={link.error !== null}
          linkFailure={isNoPendingCheckError(link.error) ? <AlreadyComplete onDone={onBack} /> : undefined}
          onRetry={link.renew}
          onClose={close}
        />
      )
  }
}

function AlreadyComplete({ onDone }: { onDone: () => void }) {
  const { t } = useTranslation()
  return (
    <MiddleNote text={t('profile.kyc.dueDiligence.alreadyPassed')}>
      <Button fullWidth onPress={onDone}>
        {t('profile.common.done')}
      </Button>
    </MiddleNote>
  )
}
