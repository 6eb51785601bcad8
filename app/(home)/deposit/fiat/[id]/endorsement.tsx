import { useLocalSearchParams } from 'expo-router'
import { openDepositDrawer, pushDepositDrawerStep } from '@/features/deposit'
import { useTranslation } from '@/i18n'
import { UlveraIcon } from '@/icons'
import { normalizeRouteParam, useGoBack, useOnceInFront } from '@/navigation'
import { EmptyState } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { colors } from '@/ui/tokens'

/** An approval that a bank account needs first. Afterwards the drawer is back where the account was to be opened. */
export default function DepositEndorsementRoute() {
  const parameters = useLocalSearchParams<{ id: string; code?: string; schema?: string }>()
  const fiatId = normalizeRouteParam(parameters.id) ?? 'usd'
  const code = normalizeRouteParam(parameters.code)
  const schema = normalizeRouteParam(parameters.schema) ?? null
  const goBack = useGoBack()
  useOnceInFront(!code, goBack)
  if (!code) return null

  const finish = (isDone: boolean) => {
    goBack()
    openDepositDrawer({ kind: 'chooseAccount', fiatId })
    pushDepositDrawerStep({ kind: 'activateAccount', fiatId, ...(isDone && { resumeEndorsement: { schema, code } }) })
  }
  return <KycEndorsementScreen code={code} onBack={() => finish(false)} onDone={() => finish(true)} />
}

/** Stands in for the screen of the same name, which is still to come. Nobody can be approved here, so it only leads back. */
function KycEndorsementScreen({ onBack }: { code: string; onBack: () => void; onDone: () => void }) {
  const { t } = useTranslation()
  return (
    <AppScreenShell transparent onBack={onBack}>
      <EmptyState pt={160} gap={20} icon={<UlveraIcon size={48} color={colors.text.tertiary} />} title={t('plans.comingSoon')} />
    </AppScreenShell>
  )
}
