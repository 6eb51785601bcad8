import { useRouter } from 'expo-router'
import { closeDepositDrawer } from '../drawer/drawer-store'
import type { NeededEndorsement } from '../account-opening/use-account-opening'

/** Leaves the drawer for the page of an endorsement, which opens it again. */
export function useStartEndorsement(fiatId: string): (needed: NeededEndorsement) => void {
  const router = useRouter()
  return ({ code, schema }) => {
    closeDepositDrawer()
    router.push({ pathname: '/deposit/fiat/[id]/endorsement', params: { id: fiatId, code, schema } })
  }
}
