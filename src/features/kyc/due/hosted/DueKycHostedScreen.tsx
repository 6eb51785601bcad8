import { useEffect, useState } from 'react'
import { getDueDiligenceLink, getKycHosted, isNoPendingCheckError, startKyc, useHostedLink, useMe, USER_ME_QUERY_KEY, type UserMe } from '@/api'
import { queryClient } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { useHiddenTabBar, useInFrontCheck } from '@/navigation'
import { Button } from '@/ui'
import { MiddleNote } from '../../frame'
import { HostedVerificationView } from '../../hosted'
import { KycCountryUnsupportedScreen } from '../../pages'
import { DueKycAgreementsScreen } from '../DueKycAgreementsScreen'
import { KycCountryScreen, KycNameScreen } from '../person'
import { readOutcomeAnew } from '../use-news-on-leaving'
import { hostedStage, type DueKycHostedStage } from './stage'

type DueKycHostedScreenProps = {
  /** A further request, which skips everything before the page. */
  dueDiligenceId?: string
  onBack: () => void
}

async function openCheckPage() {
  await startKyc()
  return getKycHosted()
}

/** The check at the provider's page, which tells nothing: how it ended is read when people leave it. */
export function DueKycHostedScreen({ dueDiligenceId, onBack }: DueKycHostedScreenProps) {
  const { data: me } = useMe()
  const isInFront = useInFrontCheck()
  const [chosen, choose] = useState<DueKycHostedStage | null>(null)
  const stage = hostedStage(me, chosen, dueDiligenceId)
  const link = useHostedLink(
    ['kyc', 'due', 'hosted', dueDiligenceId ?? null],
    () => (dueDiligenceId ? getDueDiligenceLink(dueDiligenceId) : openCheckPage()),
    stage === 'webview',
  )
  useHiddenTabBar(stage === 'webview')
  useEffect(() => readOutcomeAnew, [])

  switch (stage) {
    case 'name':
      return (
        <KycNameScreen
          persistToProfile
          onBack={onBack}
          onContinue={() => choose(queryClient.getQueryData<UserMe>(USER_ME_QUERY_KEY)?.country ? 'agreements' : 'country')}
        />
      )
    case 'country':
      return (
        <KycCountryScreen
          onBack={onBack}
          onContinue={() => choose('agreements')}
          onUnsupported={() => choose('country-unsupported')}
          onExit={() => isInFront() && onBack()}
        />
      )
    case 'country-unsupported':
      return <KycCountryUnsupportedScreen onContinueWithout={onBack} onChangeCountry={() => choose('country')} />
    case 'agreements':
      return <DueKycAgreementsScreen onBack={onBack} onContinue={() => choose('webview')} />
    default:
      return (
        <HostedVerificationView
          url={link.url}
          linkFailed={link.error !== null}
          linkFailure={isNoPendingCheckError(link.error) ? <AlreadyComplete onDone={onBack} /> : undefined}
          onRetry={link.renew}
          onClose={onBack}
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
