import { useTranslation } from '@/i18n'
import { BottomDrawer, EmptyState } from '@/ui'
import { closeDepositDrawer, useDepositDrawerStore } from './deposit-drawer-store'

/** `ulveraTag` is the person's own, if they have one: others can pay to it. */
export function DepositDrawer(_: { ulveraTag: string | null }) {
  const { t } = useTranslation()
  const open = useDepositDrawerStore((state) => state.open)
  return (
    <BottomDrawer fitContent open={open} onOpenChange={(next) => !next && closeDepositDrawer()} title={t('deposit.title')}>
      <EmptyState pt={24} pb={24} title={t('home.tabs.soon')} />
    </BottomDrawer>
  )
}
