/*
 * Offers the ways to change a profile picture as rows in a bottom sheet. A press first asks the
 * parent to close the sheet and runs the chosen action only after a delay. Open state and actions
 * belong to the parent.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CameraIcon, GalleryFilledIcon, TrashIcon } from '@/icons'
import { BottomDrawer, Text } from '@/ui'
import { IconTile, SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'

type ProfileChangeAvatarDrawerProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  onTakePhoto: () => void
  onSelectGallery: () => void
  onDelete: () => void
  /**
   * Left out, it hides the delete row.
   */
  canDelete?: boolean
}

/** Phones show no camera while a sheet is still leaving. */
const SHEET_LEAVES_MS = 300

export function ProfileChangeAvatarDrawer({ open, onOpenChange, onTakePhoto, onSelectGallery, onDelete, canDelete = false }: ProfileChangeAvatarDrawerProps) {
  const { t } = useTranslation()
  // `name` serves as the last part of the translation key, so a new row needs a text under
  // `profile.changeAvatar`.
  const row = (name: 'takePhoto' | 'selectGallery' | 'delete', icon: ReactNode, act: () => void) => (
    <SettingsRow
      title={t(`profile.changeAvatar.${name}`)}
      trailing="none"
      icon={<IconTile backgroundColor={colors.surface.transparent}>{icon}</IconTile>}
      onPress={() => {
        // Closing comes first, and the action follows 300 ms later. The timer is not tied to the
        // drawer, so the action still runs if the drawer unmounts meanwhile.
        onOpenChange(false)
        setTimeout(act, SHEET_LEAVES_MS)
      }}
    />
  )
  return (
    <BottomDrawer fitContent open={open} onOpenChange={onOpenChange}>
      <View style={{ gap: 24 }}>
        <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
          {t('profile.changeAvatar.title')}
        </Text>
        <SettingsSectionCard elevated>
          {row('takePhoto', <CameraIcon size={20} />, onTakePhoto)}
          {row('selectGallery', <GalleryFilledIcon size={20} />, onSelectGallery)}
          {canDelete && row('delete', <TrashIcon size={20} color={colors.text.primary} />, onDelete)}
        </SettingsSectionCard>
      </View>
    </BottomDrawer>
  )
}
