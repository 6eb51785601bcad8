/*
 * Draws the passkeys as a settings card with one pressable row for each entry, and a placeholder
 * card for the time before the list is known. The rows hold no state: a press hands the entry's id
 * to the caller, which decides what comes of it.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { PasskeyIcon } from '@/icons'
import { Skeleton, TouchShield } from '@/ui'
import { SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { ProfileRow } from '../frame'
import type { PasskeyListItem } from './use-passkeys'

/**
 * Rows keep the order of the given array. The ids must differ, since they serve as keys. An entry
 * without a date gets no subtitle text.
 */
export function PasskeyRows({ passkeys, onPress }: { passkeys: PasskeyListItem[]; onPress: (id: string) => void }) {
  const { t } = useTranslation()
  return (
    <SettingsSectionCard>
      {/* They may come under a finger that is trying again. */}
      <TouchShield since="here" />
      {passkeys.map(({ id, title, addedAt }) => (
        <ProfileRow
          key={id}
          trailing="none"
          icon={PasskeyIcon}
          iconBackgroundColor={colors.surface.pressed}
          title={title}
          subtitle={addedAt && t('profile.backupAccess.addedOn', { date: addedAt })}
          onPress={() => onPress(id)}
        />
      ))}
    </SettingsSectionCard>
  )
}

/** As high as one row. */
export const PasskeyRowsSkeleton = () => (
  <SettingsSectionCard>
    <View style={{ height: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 }}>
      <Skeleton width={40} height={40} radius={15} />
      <View style={{ gap: 8 }}>
        <Skeleton width={132} height={15} />
        <Skeleton width={84} />
      </View>
    </View>
  </SettingsSectionCard>
)
