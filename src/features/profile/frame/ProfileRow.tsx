import type { ComponentProps, ComponentType } from 'react'
import { IconTile, SettingsRow } from '@/ui/settings'
import { colors } from '@/ui/tokens'

export type ProfileRowProps = Omit<ComponentProps<typeof SettingsRow>, 'icon'> & {
  icon: ComponentType<{ size?: number; color?: string }>
  iconBackgroundColor: string
}

/** A row that begins with a white icon on a coloured tile. Long texts take two lines. */
export const ProfileRow = ({ icon: Icon, iconBackgroundColor, ...row }: ProfileRowProps) => (
  <SettingsRow
    titleLines={2}
    subtitleLines={2}
    valueLines={2}
    {...row}
    icon={
      <IconTile backgroundColor={iconBackgroundColor}>
        <Icon size={20} color={colors.text.primary} />
      </IconTile>
    }
  />
)
