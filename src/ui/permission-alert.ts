import { translate } from '@/i18n'
import { openAppSettings } from '@/platform/links-out'
import { logWarning } from '@/platform/log'
import { showSystemAlert } from '@/platform/system-alert'

/** For a permission that was refused and that the system will not ask for again. */
export function showPermissionSettingsAlert(kind: 'camera' | 'gallery'): void {
  const alert = {
    title: translate(`permissions.${kind}.title`),
    message: translate(`permissions.${kind}.message`),
    cancelLabel: translate('permissions.cancel'),
    confirmLabel: translate('permissions.openSettings'),
  }
  showSystemAlert(alert)
    .then((isConfirmed) => (isConfirmed ? openAppSettings() : undefined))
    .catch((error) => logWarning('[permissions] settings not opened', error))
}
