import { useEffect, useRef } from 'react'
import { cameraPermission, requestCameraPermission } from '@/platform/camera-permission'
import { logWarning } from '@/platform/log'
import { withoutAutoLock } from '@/session'
import { showPermissionSettingsAlert } from '@/ui'

/** Asks for the camera once, before the page in front needs it. */
export function useCameraQuestion(): void {
  const hasAsked = useRef(false)
  useEffect(() => {
    if (hasAsked.current || cameraPermission() === 'granted') return
    hasAsked.current = true
    withoutAutoLock(requestCameraPermission).then(
      (permission) => permission === 'refused' && showPermissionSettingsAlert('camera'),
      (error) => logWarning('[kyc] no question for the camera', error),
    )
  }, [])
}
