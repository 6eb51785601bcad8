import { useTranslation } from '@/i18n'
import { BottomModal, TouchShield, useBottomDrawerMaxHeight } from '@/ui'
import { AccountOpening } from '../account-opening/AccountOpening'
import { useDepositDrawerStore } from './drawer-store'
import { PrivacyAlert } from './PrivacyAlert'
import { StepView } from './StepView'
import { useExitDepositFlow } from './use-exit-deposit-flow'

/** `ulveraTag` is the person's own, if they have one: others can pay to it. */
export function DepositDrawer({ ulveraTag }: { ulveraTag: string | null }) {
  const { t } = useTranslation()
  const open = useDepositDrawerStore((drawer) => drawer.open)
  const steps = useDepositDrawerStore((drawer) => drawer.steps)
  const exit = useExitDepositFlow()
  const step = steps.at(-1)
  // A step that comes back to the top starts afresh.
  const identity = `${steps.length} ${step?.kind}`
  return (
    <AccountOpening>
      <BottomModal resizable extendContentBottom name={t('home.deposit')} maxHeight={useBottomDrawerMaxHeight()} open={open} onOpenChange={exit}>
        {step && <StepView key={identity} step={step} ulveraTag={ulveraTag} />}
        <TouchShield since={identity} />
        <PrivacyAlert />
      </BottomModal>
    </AccountOpening>
  )
}
