import { StatusBar } from 'expo-status-bar'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { useSpokenChange } from '@/platform/spoken-change'
import { H1, Paragraph, Text } from '@/ui'
import { PasscodeDots } from '@/ui/keypad'
import { AppScreenBackground } from '@/ui/layout'
import { colors, typographyStyles } from '@/ui/tokens'
import { FittingKeypad } from './lock-screen/FittingKeypad'
import { PASSCODE_LENGTH } from './lock-screen/passcode-entry'
import { useBiometricKey } from './lock-screen/use-biometric-key'
import { usePasscodeEntry } from './lock-screen/use-passcode-entry'

/** There is no way around it: wrong passcodes only cost time. */
export function AppLockScreen() {
  const { t } = useTranslation()
  const { top, bottom, left, right } = useSafeAreaInsets()
  const entry = usePasscodeEntry()
  const biometric = useBiometricKey()
  const problem = entry.problem && t(`appLock.${entry.problem}`)
  useSpokenChange(problem ?? '')
  return (
    <AppScreenBackground>
      <StatusBar style="light" />
      <View style={{ flex: 1, paddingTop: top + 16, paddingBottom: bottom + 16, paddingLeft: left + 24, paddingRight: right + 24 }}>
        <ScrollView alwaysBounceVertical={false} style={{ flexGrow: 0 }}>
          {problem && <PasscodeErrorBanner message={problem} />}
          <H1 {...typographyStyles.title2Emphasized} color="$textPrimary" textAlign="center">
            {t('appLock.title')}
          </H1>
          <Paragraph {...typographyStyles.calloutRegular} color="$textSecondary" textAlign="center" marginTop={8}>
            {t('appLock.subtitle')}
          </Paragraph>
        </ScrollView>
        <View style={{ flexGrow: 1, justifyContent: 'center', paddingVertical: 12 }}>
          <PasscodeDots length={PASSCODE_LENGTH} filledCount={entry.digits.length} error={entry.problem !== null} />
        </View>
        <FittingKeypad onDigitPress={entry.type} onBackspacePress={entry.erase} onBiometricPress={biometric.press} biometricIsFace={biometric.isFace} />
      </View>
    </AppScreenBackground>
  )
}

function PasscodeErrorBanner({ message }: { message: string }) {
  return (
    <View role="alert" style={{ alignSelf: 'center', borderRadius: 20, paddingHorizontal: 16, paddingVertical: 8, marginBottom: 12, backgroundColor: colors.accent.red }}>
      <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" textAlign="center">
        {message}
      </Text>
    </View>
  )
}
