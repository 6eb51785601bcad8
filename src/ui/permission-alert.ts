import { i18n } from '@/i18n'
import { openAppSettings } from '@/platform/links-out'
import { logWarning } from '@/platform/log'
import { showSystemAlert } from '@/platform/system-alert'

/** For a permission that was refused and that the system will not ask for again. */
export function showPermissionSettingsAlert(kind: 'camera' | 'gallery'): void {
  const alert = {
    title: i18n.t(`permissions.${kind}.title`),
    message: i18n.t(`permissions.${kind}.message`),
    cancelLabel: i18n.t('permissions.cancel'),
    confirmLabel: i18n.t('permissions.openSettings'),
  }
  showSystemAlert(alert)
    .then((isConfirmed) => (isConfirmed ? openAppSettings() : undefined))
    .catch((error) => logWarning('[permissions] settings not opened', error))
}
