import { useCallback } from 'react'
import { useLeaveFlow } from '@/navigation'
import { closeDepositDrawer } from './drawer-store'

/** Closes the drawer together with any page above home. */
export function useExitDepositFlow(): () => void {
  const leaveFlow = useLeaveFlow()
  return useCallback(() => {
    closeDepositDrawer()
    void leaveFlow('/')
  }, [leaveFlow])
}
