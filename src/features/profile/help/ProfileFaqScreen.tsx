/*
 * Lists the questions of profileFaqIds as rows under a topic header, and reports a pressed row by
 * its id. Where that leads is left to the caller.
 */
import { useTranslation } from '@/i18n'
import { SupportIcon } from '@/icons'
import { SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { ProfileTopicScreen } from '../frame'
import { profileFaqIds, type ProfileFaqId } from './faq'

/**
 * The ids handed out come from the filtered list, so each of them also passes the check in
 * ProfileFaqAnswerScreen and gets an answer there.
 */
type ProfileFaqScreenProps = { onBack: () => void; onQuestionPress: (id: ProfileFaqId) => void }

export function ProfileFaqScreen({ onBack, onQuestionPress }: ProfileFaqScreenProps) {
  const { t } = useTranslation()
  return (
    <ProfileTopicScreen
      onBack={onBack}
      icon={<SupportIcon size={28} />}
      iconBackgroundColor={colors.accent.orange}
      title={t('profile.faq.title')}
      subtitle={t('profile.faq.subtitle')}
    >
      <SettingsSectionCard>
        {profileFaqIds.map((id) => (
          <SettingsRow key={id} height="select" titleLines={2} title={t(`profile.faq.items.${id}.question`)} onPress={() => onQuestionPress(id)} />
        ))}
      </SettingsSectionCard>
    </ProfileTopicScreen>
  )
}
