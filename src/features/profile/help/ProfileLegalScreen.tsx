/*
 * Lists the legal documents by section under a topic header, and opens the address of the one
 * pressed. One name serves three times: 'appTerms' is the row's key, the end of
 * profile.legal.docs.appTerms, and the entry looked up in LEGAL_LINKS.
 */
import { useTranslation } from '@/i18n'
import { DocIcon } from '@/icons'
import { LEGAL_LINKS } from '@/navigation/legal-links'
import { SettingsRow, SettingsSection } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import { ProfileTopicScreen } from '../frame'
import { openQuietly } from './open-quietly'

/**
 * The order here is the order on the page. The literals kept by as const are what the text keys
 * and the lookup in LEGAL_LINKS are typed by. The test expects the opened addresses to match all
 * of LEGAL_LINKS, so a link added there needs a place here.
 */
const SECTIONS = [
  { id: 'app', documents: ['appTerms', 'appPrivacy', 'feesSchedule', 'countryAvailability'] },
  { id: 'card', documents: ['cardTermsUs', 'cardTermsInternational', 'accountOpeningPrivacy', 'esign'] },
  { id: 'virtualAccount', documents: ['virtualAccountTerms'] },
  { id: 'exchange', documents: ['exchangeTerms'] },
] as const

export function ProfileLegalScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  return (
    <ProfileTopicScreen
      onBack={onBack}
      icon={<DocIcon size={28} />}
      iconBackgroundColor={colors.accent.green}
      title={t('profile.legal.title')}
      subtitle={t('profile.legal.subtitle')}
    >
      {SECTIONS.map(({ id, documents }) => (
        <SettingsSection key={id} title={t(`profile.legal.sections.${id}`)}>
          {documents.map((document) => (
            <SettingsRow
              key={document}
              height="compact"
              titleLines={2}
              icon={<DocIcon size={20} color={colors.text.tertiary} />}
              title={t(`profile.legal.docs.${document}`)}
              onPress={() => openQuietly(LEGAL_LINKS[document])}
            />
          ))}
        </SettingsSection>
      ))}
    </ProfileTopicScreen>
  )
}
