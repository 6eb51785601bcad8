/*
 * Shows one translated text on a padded page, with the title in the shell. ProfileFaqAnswerScreen
 * builds on it: it checks a plain string with isProfileFaqId and then puts it into two keys, so
 * 'fees' gives profile.faq.items.fees.question and profile.faq.items.fees.answer.
 */
import { View } from 'react-native'
import { useTranslation, type TextKey } from '@/i18n'
import { Paragraph } from '@/ui'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { ProfileScreenLayout } from '../frame'
import { isProfileFaqId } from './faq'

/**
 * Takes keys, not finished texts; they are turned into words when the screen renders.
 */
type ProfileContentScreenProps = { onBack: () => void; titleKey: TextKey; bodyKey: TextKey }

/** One text under its title. */
export function ProfileContentScreen({ onBack, titleKey, bodyKey }: ProfileContentScreenProps) {
  const { t } = useTranslation()
  return (
    <ProfileScreenLayout onBack={onBack} title={t(titleKey)}>
      <View style={{ padding: spacingTokens.screenPadding }}>
        <Paragraph {...typographyStyles.subheadlineRegular} color="$textSecondary">
          {t(bodyKey)}
        </Paragraph>
      </View>
    </ProfileScreenLayout>
  )
}

/** Empty for a question that nobody asks. */
export const ProfileFaqAnswerScreen = ({ questionId, onBack }: { questionId: string; onBack: () => void }) =>
  isProfileFaqId(questionId) ? (
    <ProfileContentScreen onBack={onBack} titleKey={`profile.faq.items.${questionId}.question`} bodyKey={`profile.faq.items.${questionId}.answer`} />
  ) : null
