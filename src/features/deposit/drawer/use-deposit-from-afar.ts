import { useCallback } from 'react'
import { useLeaveFlow } from '@/navigation'
import { openDepositDrawer } from './drawer-store'

/** Only home has the drawer, so the pages above it close first. */
export function useDepositFromAfar(): () => void {
  const leaveFlow = useLeaveFlow()
  return useCallback(() => void leaveFlow('/').then(() => openDepositDrawer()), [leaveFlow])
}
