import { useTranslation } from '@/i18n'
import { EmptyState } from '@/ui'
import { DepositAssetStep } from '../assets/DepositAssetStep'
import { DepositMethodStep } from '../methods/DepositMethodStep'
import { DepositCryptoAddressStep } from '../receive/DepositCryptoAddressStep'
import { DepositQrStep } from '../receive/DepositQrStep'
import type { DepositDrawerStep } from './drawer-store'
import { DepositDrawerBody } from './DepositDrawerBody'

export function StepView({ step, ulveraTag }: { step: DepositDrawerStep; ulveraTag: string | null }) {
  switch (step.kind) {
    case 'asset':
      return <DepositAssetStep />
    case 'method':
      return <DepositMethodStep holdingId={step.holdingId} routeKind={step.routeKind} hasTag={ulveraTag !== null} />
    case 'qr':
      return <DepositQrStep tag={ulveraTag ?? ''} />
    case 'cryptoAddress':
      return <DepositCryptoAddressStep assetId={step.assetId} />
    // The steps of a bank account of one's own take their places here.
    case 'chooseAccount':
    case 'activateAccount':
    case 'accountDetails':
      return <StepToCome />
  }
}

function StepToCome() {
  const { t } = useTranslation()
  return (
    <DepositDrawerBody title={t('deposit.methods.accountDetails.title')}>
      <EmptyState pt={64} pb={24} title={t('home.tabs.soon')} />
    </DepositDrawerBody>
  )
}
