import type { ReactNode } from 'react'
import { useTranslation } from '@/i18n'
import { ContactIcon, DiscordIcon, EmailIcon, SupportIcon } from '@/icons'
import { openSupportMail, SUPPORT_EMAIL } from '@/navigation/support-mail'
import { settings } from '@/platform/settings'
import { IconTile, SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { ProfileTopicScreen } from '../frame'
import { openQuietly, quietly } from './open-quietly'

export function ProfileContactScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  const row = (id: 'discord' | 'email' | 'ceo', subtitle: string, color: string, icon: ReactNode, onPress: () => void) => (
    <SettingsRow height="tall" icon={<IconTile backgroundColor={color}>{icon}</IconTile>} title={t(`profile.contact.methods.${id}.title`)} {...{ subtitle, onPress }} />
  )
  return (
    <ProfileTopicScreen
      onBack={onBack}
      icon={<ContactIcon size={28} />}
      iconBackgroundColor={colors.accent.orange}
      title={t('profile.contact.title')}
      subtitle={t('profile.contact.subtitle')}
    >
      <SettingsSectionCard>
        {row('discord', t('profile.contact.methods.discord.subtitle'), '#5865F2', <DiscordIcon size={20} />, () => openQuietly(settings.communityUrl))}
        {row('email', SUPPORT_EMAIL, colors.accent.green, <EmailIcon size={20} />, () => void quietly(openSupportMail()))}
        {row('ceo', t('profile.contact.methods.ceo.subtitle'), colors.accent.purple, <SupportIcon size={20} />, () => openQuietly(settings.callBookingUrl))}
      </SettingsSectionCard>
    </ProfileTopicScreen>
  )
}
