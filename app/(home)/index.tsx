/*
 * Puts the home screen together with the account's header data and leads its actions to their
 * pages. Deposits are the exception: they open a drawer that is rendered here, above the same
 * page.
 */
import { useRouter } from 'expo-router'
import { DepositDrawer, openDepositDrawer } from '@/features/deposit'
import { CardTopUpHint, useFirstCardOrder } from '@/features/home'
import { HomeScreen } from '@/features/home/screens'
import { useAccountUserData } from '@/features/profile'
import { usePageSettled } from '@/ui/hooks'

export default function HomeRoute() {
  const router = useRouter()
  const { initials, avatarUrl, ulveraTag } = useAccountUserData()
  useFirstCardOrder()
  // The portfolio is prepared only after this page has settled, so that it does not compete with
  // home's own first rendering.
  usePageSettled(() => router.prefetch('/portfolio'))
  const open = (address: string) => () => router.push(address)
  return (
    <>
      <HomeScreen
        header={{
          initials,
          avatarUrl,
          onAvatarPress: open('/profile'),
          onPortfolioPress: open('/portfolio'),
          onScanPress: open('/profile/qr'),
        }}
        onDeposit={() => openDepositDrawer()}
        onSend={open('/send/recipient')}
        onSwap={open('/swap')}
        onOpenCard={(id) => router.push(`/card/${id}`)}
        onNewCard={open('/open-card')}
        onSeeAll={open('/activity')}
      />
      <DepositDrawer ulveraTag={ulveraTag} />
      <CardTopUpHint />
    </>
  )
}
