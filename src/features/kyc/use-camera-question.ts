import { useEffect, useEffectEvent, useRef } from 'react'
import { cameraPermission, requestCameraPermission, type CameraPermission } from '@/platform/camera-permission'
import { logWarning } from '@/platform/log'
import { useAppLockStore, withoutAutoLock } from '@/session'
import { showPermissionSettingsAlert } from '@/ui'

/** Asks only whom the system has not heard yet. */
export async function askForCamera(): Promise<CameraPermission> {
  if (cameraPermission() === 'granted') return 'granted'
  try {
    return await withoutAutoLock(requestCameraPermission)
  } catch (error) {
    logWarning('[kyc] no question for the camera', error)
    return 'askAgain'
  }
}

function leadToSettings(permission: CameraPermission): void {
  if (permission === 'refused') showPermissionSettingsAlert('camera')
}

/** Asks for the camera once, before the page in front needs it. */
export function useCameraQuestion(onAnswer = leadToSettings): void {
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const hasAsked = useRef(false)
  const answer = useEffectEvent(onAnswer)
  useEffect(() => {
    // A launch locks the app only after the page was drawn.
    if (hasAsked.current || useAppLockStore.getState().isLocked) return
    hasAsked.current = true
    void askForCamera().then((permission) => answer(permission))
  }, [isLocked])
}
