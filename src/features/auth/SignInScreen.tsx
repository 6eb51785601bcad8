import { StatusBar } from 'expo-status-bar'
import { useState } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { PhoneIcon } from '@/icons'
import { EmailIcon, GoogleIcon, PasskeyIcon } from '@/icons/onboarding'
import { FadedEdge } from '@/platform/FadedEdge'
import { PHONE_DISABLED } from '@/platform/feature-flags'
import { closesKeyboardOnDrag } from '@/platform/keyboard-on-drag'
import { Button, FormScrollView, HeadingScroll, InputField, PageHeading, Text, Toast } from '@/ui'
import { AuthScreenLayout } from '@/ui/layout'
import { buttonSizeTokens, colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { isPasskeySupported, type OtpMethod } from '@/wallet'
import { sendOtpForMethod } from './actions'
import { isValidEmail, PhoneIdentifierInput, usePhoneIdentifier } from './kit'
import { LegalNote } from './LegalNote'
import { useSignIn } from './use-sign-in'

type SignInScreenProps = {
  isSignUp: boolean
  /** The identifier is an address, or "+44 20 7946 0018". */
  onCodeSent: (code: { identifier: string; method: OtpMethod }) => void
}

/** With the field, Continue comes into sight above the keyboard. */
const BUTTON_WITH_GAPS = 16 + buttonSizeTokens.normal.height + 16

export function SignInScreen({ isSignUp, onCodeSent }: SignInScreenProps) {
  const { t } = useTranslation()
  const [method, setMethod] = useState<OtpMethod>(PHONE_DISABLED ? 'email' : 'phone')
  const [email, setEmail] = useState('')
  const phone = usePhoneIdentifier()
  const { running, toast, sendCode, signInWith } = useSignIn(isSignUp)
  const scrollY = useSharedValue(0)
  const isBusy = running !== null
  const isComplete = method === 'email' ? isValidEmail(email) : phone.isComplete

  const proceed = () => {
    if (!isComplete) return
    const identifier = method === 'email' ? email.trim() : phone.validateAndGetIdentifier()
    if (!identifier) return
    void sendCode(async () => {
      await sendOtpForMethod(method, method === 'email' ? { email: identifier } : phone)
      onCodeSent({ identifier, method })
    })
  }

  return (
    <AuthScreenLayout>
      <StatusBar style="light" />
      <Toast {...toast} />
      <FadedEdge height={8} style={{ flex: 1 }}>
        <FormScrollView
          scrollY={scrollY}
          keyboardShouldPersistTaps="handled"
          {...closesKeyboardOnDrag}
          alwaysBounceVertical={false}
          showsVerticalScrollIndicator={false}
          obscuredBottom={BUTTON_WITH_GAPS}
          contentContainerStyle={{ flexGrow: 1, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 16, gap: 24 }}
        >
          <HeadingScroll value={scrollY}>
            <PageHeading gap={8} title={t(isSignUp ? 'signIn.title' : 'signIn.loginTitle')} subtitle={t(`signIn.${method}.${isSignUp ? 'subtitle' : 'loginSubtitle'}`)} />
          </HeadingScroll>
          <View style={{ gap: 16 }}>
            {method === 'email' ? (
              <InputField
                placeholder={t('signIn.email.placeholder')}
                value={email}
                onChangeText={setEmail}
                keyboardType="email-address"
                textContentType="emailAddress"
                autoCapitalize="none"
                returnKeyType="go"
                submitBehavior="submit"
                onSubmitEditing={proceed}
              />
            ) : (
              <PhoneIdentifierInput {...phone} />
            )}
            <Button fullWidth disabled={isBusy || !isComplete} loading={running === 'code'} onPress={proceed}>
              {t('signIn.continue')}
            </Button>
          </View>
          <Divider label={t('signIn.or')} />
          <View style={{ gap: 12 }}>
            <Button fullWidth variant="secondary" icon={<GoogleIcon />} disabled={isBusy} loading={running === 'google'} onPress={() => void signInWith('google')}>
              {t('signIn.continueWithGoogle')}
            </Button>
            {!isSignUp && isPasskeySupported() && (
              <Button fullWidth variant="secondary" icon={<PasskeyIcon />} disabled={isBusy} loading={running === 'passkey'} onPress={() => void signInWith('passkey')}>
                {t('signIn.continueWithPasskeys')}
              </Button>
            )}
            {!PHONE_DISABLED && (
              <Button
                fullWidth
                variant="secondary"
                icon={method === 'email' ? <PhoneIcon /> : <EmailIcon />}
                disabled={isBusy}
                onPress={() => setMethod(method === 'email' ? 'phone' : 'email')}
              >
                {t(method === 'email' ? 'signIn.continueWithPhone' : 'signIn.continueWithEmail')}
              </Button>
            )}
          </View>
          <LegalNote />
        </FormScrollView>
      </FadedEdge>
    </AuthScreenLayout>
  )
}

function Divider({ label }: { label: string }) {
  const line = <View style={{ flex: 1, height: 1, backgroundColor: colors.border10 }} />
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      {line}
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary">
        {label}
      </Text>
      {line}
    </View>
  )
}
