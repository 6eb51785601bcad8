/*
 * Offers to create a passkey during onboarding, or to leave it for now. Creating hands addPasskey
 * to the onboarding driver's saveAndContinue, which reports back through isSubmitting and error;
 * skipping goes to the same driver under the name 'passkey'. While a submission runs, the create
 * button shows as loading and the skip button is disabled, so that skipping cannot cut across a
 * registration. The benefits scroll, while the error and both buttons stay fixed beneath them.
 */
import { StatusBar } from 'expo-status-bar'
import { ScrollView, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { KeyIcon } from '@/icons'
import { DevicePasskeyIcon, LockOutlineIcon, PasswordFingerprintIcon } from '@/icons/onboarding'
import { FadedEdge } from '@/platform/FadedEdge'
import { useSessionSkipStore } from '@/session'
import { BenefitRow, Button, H1, Paragraph, Text } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { AuthScreenLayout } from '@/ui/layout'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { registerPasskeyWithVerification } from '@/wallet'
import { useOnboardingNavigation } from '../use-onboarding-navigation'

/**
 * Each name is also part of the translation keys, as in 'addPasskey.items.secure.title', so a new
 * entry needs a title and a description there.
 */
const BENEFITS = [
  { name: 'passwordless', Icon: PasswordFingerprintIcon },
  { name: 'secure', Icon: LockOutlineIcon },
  { name: 'devices', Icon: DevicePasskeyIcon },
] as const

/**
 * The session flag is set after registration has resolved: a failure throws first and leaves the
 * flag as it was.
 */
async function addPasskey() {
  const user = await registerPasskeyWithVerification()
  useSessionSkipStore.getState().skipPasskeyForSession()
  return user
}

export function AddPasskeyScreen() {
  const { t } = useTranslation()
  const { saveAndContinue, skipCurrentStep, isSubmitting, error } = useOnboardingNavigation()
  // A low window gives up padding and type size, for instance a 28 point icon in place of 40, to
  // leave more room for the benefits.
  const isLow = useLowWindow()
  // The driver shows what went wrong, and nothing to somebody who closed the prompt.
  const create = () => void saveAndContinue(addPasskey).catch(() => {})

  return (
    <AuthScreenLayout>
      <StatusBar style="light" />
      <FadedEdge edge="bottom" height={16} style={{ flex: 1 }}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={{ paddingHorizontal: 24, paddingTop: isLow ? 0 : 24, paddingBottom: 16, gap: isLow ? 20 : 32 }}>
          <View style={{ alignItems: 'center', gap: 8 }}>
            <View style={isLow ? [badge, smallBadge] : badge}>
              <KeyIcon size={isLow ? 28 : 40} />
            </View>
            <H1 {...(isLow ? typographyStyles.title1Emphasized : typographyStyles.xlTitleEmphasized)} color="$textPrimary" textAlign="center">
              {t('addPasskey.title')}
            </H1>
            <Paragraph {...(isLow ? typographyStyles.footnoteRegular : typographyStyles.calloutRegular)} color="$textSecondary" textAlign="center">
              {t('addPasskey.subtitle')}
            </Paragraph>
          </View>
          <View style={{ gap: 24 }}>
            {BENEFITS.map(({ name, Icon }) => (
              <BenefitRow key={name} icon={<Icon />} title={t(`addPasskey.items.${name}.title`)} subtitle={t(`addPasskey.items.${name}.description`)} />
            ))}
          </View>
        </ScrollView>
      </FadedEdge>
      <View style={{ gap: 12, paddingHorizontal: spacingTokens.screenPadding, paddingTop: 8, paddingBottom: spacingTokens.footerBottomGap }}>
        {error ? (
          <Text {...typographyStyles.footnoteMedium} role="alert" color="$accentRed" textAlign="center">
            {error}
          </Text>
        ) : null}
        <Button fullWidth loading={isSubmitting} onPress={create}>
          {t('addPasskey.create')}
        </Button>
        <Button fullWidth variant="secondary" disabled={isSubmitting} onPress={() => void skipCurrentStep('passkey')}>
          {t('addPasskey.skip')}
        </Button>
      </View>
    </AuthScreenLayout>
  )
}

/**
 * A radius of half the width makes a circle. The constant may stand below the screen because it is
 * read at render, after the module has been evaluated.
 */
const badge = {
  width: 96,
  height: 96,
  borderRadius: 48,
  marginBottom: 16,
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: colors.surface.transparent,
  boxShadow: 'inset 0px 0px 34px rgba(255, 255, 255, 0.26)',
} as const

/**
 * Laid over badge, whose centring, background and shadow stay in force; the radius is again half
 * the width.
 */
const smallBadge = { width: 64, height: 64, borderRadius: 32, marginBottom: 4 }
