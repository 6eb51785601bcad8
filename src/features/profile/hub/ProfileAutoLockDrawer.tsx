/*
 * Offers four auto-lock times in a bottom drawer and marks the current one. It keeps no state: the
 * caller owns both the value and whether the drawer is open.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import type { AutoLockKey } from '@/session'
import { BottomDrawer } from '@/ui'
import { SettingsRow, SettingsSectionCard } from '@/ui/settings'

/**
 * Shown in this order. Each key also ends a text key, such as profile.autoLock.options.5min, so a
 * new time needs a text as well.
 */
const CHOICES: AutoLockKey[] = ['1min', '5min', '10min', '30min']

type ProfileAutoLockDrawerProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  value: AutoLockKey
  onChange: (key: AutoLockKey) => void
}

export function ProfileAutoLockDrawer({ open, onOpenChange, value, onChange }: ProfileAutoLockDrawerProps) {
  const { t } = useTranslation()
  // Reports the key first and closes after. The time already selected is reported again like any
  // other.
  const choose = (key: AutoLockKey) => {
    onChange(key)
    onOpenChange(false)
  }
  return (
    <BottomDrawer fitContent open={open} onOpenChange={onOpenChange} title={t('profile.autoLock.title')} subtitle={t('profile.autoLock.subtitle')}>
      <View style={{ paddingTop: 16 }}>
        <SettingsSectionCard elevated>
          {CHOICES.map((key) => (
            <SettingsRow key={key} height="select" title={t(`profile.autoLock.options.${key}`)} trailing="select" selected={key === value} onPress={() => choose(key)} />
          ))}
        </SettingsSectionCard>
      </View>
    </BottomDrawer>
  )
}
