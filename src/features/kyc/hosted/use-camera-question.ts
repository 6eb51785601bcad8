import { useEffect, useRef } from 'react'
import { cameraPermission, requestCameraPermission } from '@/platform/camera-permission'
import { logWarning } from '@/platform/log'
import { useAppLockStore, withoutAutoLock } from '@/session'
import { showPermissionSettingsAlert } from '@/ui'

/** Asks for the camera once, before the page in front needs it. */
export function useCameraQuestion(): void {
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const hasAsked = useRef(false)
  useEffect(() => {
    // A launch locks the app only after the page was drawn.
    if (hasAsked.current || useAppLockStore.getState().isLocked || cameraPermission() === 'granted') return
    hasAsked.current = true
    withoutAutoLock(requestCameraPermission).then(
      (permission) => permission === 'refused' && showPermissionSettingsAlert('camera'),
      (error) => logWarning('[kyc] no question for the camera', error),
    )
  }, [isLocked])
}
