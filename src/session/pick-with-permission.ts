import { requestPicturePermission, type PictureSource } from '@/platform/pictures'
import { showPermissionSettingsAlert } from '@/ui'
import { withoutAutoLock } from './app-lock-store'

/** The system's question and its picker both take the app from the front, which would lock it. */
export const pickWithPermission = <T>(source: PictureSource, pick: () => Promise<T | null>): Promise<T | null> =>
  withoutAutoLock(async () => {
    const permission = await requestPicturePermission(source)
    if (permission === 'refusedForGood') showPermissionSettingsAlert(source)
    return permission === 'granted' ? pick() : null
  })
