import type { ComponentProps } from 'react'
import type { IconComponent } from '@/icons'
import { IconTile, SettingsRow } from '@/ui/settings'

export type ProfileRowProps = Omit<ComponentProps<typeof SettingsRow>, 'icon'> & {
  icon: IconComponent
  iconBackgroundColor: string
}

/** A row that begins with a white icon on a coloured tile. Long texts take two lines. */
export const ProfileRow = ({ icon, iconBackgroundColor, ...row }: ProfileRowProps) => (
  <SettingsRow titleLines={2} subtitleLines={2} valueLines={2} {...row} icon={<IconTile Icon={icon} backgroundColor={iconBackgroundColor} />} />
)
