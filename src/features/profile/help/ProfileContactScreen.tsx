/*
 * Lists three ways to reach support under a topic header: a community page, a mail and a booked
 * call. The community and booking rows hand an address from the settings to openQuietly. The mail
 * row starts openSupportMail and wraps its promise in quietly, so on either path a failed opening
 * ends in the log and not as an unhandled rejection.
 */
import { useTranslation } from '@/i18n'
import { ContactIcon, DiscordIcon, EmailIcon, SupportIcon } from '@/icons'
import { openSupportMail, SUPPORT_EMAIL } from '@/navigation/support-mail'
import { settings } from '@/platform/settings'
import { SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { ProfileRow, ProfileTopicScreen } from '../frame'
import { openQuietly, quietly } from './open-quietly'

export function ProfileContactScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  // The mail row shows SUPPORT_EMAIL itself as its subtitle, untranslated, so the address can be
  // read even when nothing opens. The void there only marks that the press does not wait for the
  // result.
  return (
    <ProfileTopicScreen
      onBack={onBack}
      icon={<ContactIcon size={28} />}
      iconBackgroundColor={colors.accent.orange}
      title={t('profile.contact.title')}
      subtitle={t('profile.contact.subtitle')}
    >
      <SettingsSectionCard>
        <ProfileRow
          height="tall"
          icon={DiscordIcon}
          iconBackgroundColor="#5865F2"
          title={t('profile.contact.methods.discord.title')}
          subtitle={t('profile.contact.methods.discord.subtitle')}
          onPress={() => openQuietly(settings.communityUrl)}
        />
        <ProfileRow
          height="tall"
          icon={EmailIcon}
          iconBackgroundColor={colors.accent.green}
          title={t('profile.contact.methods.email.title')}
          subtitle={SUPPORT_EMAIL}
          onPress={() => void quietly(openSupportMail())}
        />
        <ProfileRow
          height="tall"
          icon={SupportIcon}
          iconBackgroundColor={colors.accent.purple}
          title={t('profile.contact.methods.ceo.title')}
          subtitle={t('profile.contact.methods.ceo.subtitle')}
          onPress={() => openQuietly(settings.callBookingUrl)}
        />
      </SettingsSectionCard>
    </ProfileTopicScreen>
  )
}
