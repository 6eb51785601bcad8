import { openDepositDrawer, pushDepositDrawerStep } from '@/features/deposit'
import { KycEndorsementScreen } from '@/features/kyc/screens'
import { useGoBack, useOnceInFront, useRouteParams } from '@/navigation'

/** An approval that a bank account needs first. Afterwards the drawer is back where the account was to be opened. */
export default function DepositEndorsementRoute() {
  const { id: fiatId = 'usd', code, schema = null } = useRouteParams()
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
