import { useEffect, useState } from 'react'
import { onAppStateChange } from '@/platform/app-state'
import { cameraPermission, requestCameraPermission } from '@/platform/camera-permission'
import { logWarning } from '@/platform/log'
import { useAppLockStore, withoutAutoLock } from '@/session'

/** Whether the camera may be used. Asks for it while it is wanted, and once more after a refusal that allows it. */
export function useCameraPermission(isWanted: boolean): boolean {
  const [permission, setPermission] = useState(cameraPermission)

  // It may have been given in the system's settings.
  useEffect(() => onAppStateChange((state) => state === 'active' && setPermission(cameraPermission())), [])

  useEffect(() => {
    const mayAsk = permission === 'ask' || permission === 'askAgain'
    // A launch locks the app only after the page was drawn.
    if (!mayAsk || !isWanted || useAppLockStore.getState().isLocked) return
    withoutAutoLock(requestCameraPermission).then(setPermission, (error) => logWarning('[scanner] no question for the camera', error))
  }, [isWanted, permission])

  return permission === 'granted'
}
