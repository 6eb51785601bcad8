import { useIsFocused } from 'expo-router'
import { View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { onboardingHero } from '@/platform/clip-files'
import { softSides } from '@/platform/app-frame'
import { LoopingClip } from '@/platform/LoopingClip'
import { Button, H1, Overlay, Paragraph } from '@/ui'
import { useLayoutWidth } from '@/ui/layout'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { appTransitionDuration } from '@/ui/tokens/transition'

export type WelcomePageProps = { onLogIn: () => void; onSignUp: () => void }

export function WelcomePage({ onLogIn, onSignUp }: WelcomePageProps) {
  const { t } = useTranslation()
  const { bottom, left, right } = useSafeAreaInsets()
  // Each half of the promise keeps to its line.
  const isNarrow = useLayoutWidth().width < 375
  return (
    <View style={{ flex: 1, backgroundColor: colors.surface.primary }}>
      <Lights />
      <View style={{ flex: 1, justifyContent: 'flex-end', gap: 32, paddingBottom: bottom, paddingLeft: left, paddingRight: right }}>
        <View style={{ gap: 12, paddingHorizontal: 24 }}>
          <H1 {...(isNarrow ? typographyStyles.lTitleEmphasized : typographyStyles.xlTitleEmphasized)} color="$textPrimary" textAlign="center">
            {t('onboarding.title')}
          </H1>
          <Paragraph {...typographyStyles.calloutRegular} color="$textSecondary" textAlign="center">
            {t('onboarding.subtitle')}
          </Paragraph>
        </View>
        <View style={{ flexDirection: 'row', gap: 12, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: spacingTokens.footerBottomGap }}>
          <View style={{ flex: 1 }}>
            <Button fullWidth variant="secondary" onPress={onLogIn}>
              {t('onboarding.logIn')}
            </Button>
          </View>
          <View style={{ flex: 1 }}>
            <Button fullWidth onPress={onSignUp}>
              {t('onboarding.signUp')}
            </Button>
          </View>
        </View>
      </View>
    </View>
  )
}

/** They come up once the film is there. */
function Lights() {
  const opacity = useSharedValue(0)
  const style = useAnimatedStyle(() => ({ flex: 1, opacity: opacity.value }))
  return (
    <Overlay>
      <Animated.View style={[softSides, style]}>
        <LoopingClip
          source={onboardingHero}
          isPlaying={useIsFocused()}
          onFirstFrame={() => void (opacity.value = withTiming(1, { duration: appTransitionDuration }))}
          style={{ width: '100%', height: '100%' }}
        />
      </Animated.View>
    </Overlay>
  )
}
