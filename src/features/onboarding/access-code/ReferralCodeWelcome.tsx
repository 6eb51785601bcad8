/*
 * Shows a welcome page with two ways on: to the entry of a code, which the caller opens, or out of
 * the session. Signing out moves one state from idle to running, which switches both buttons off,
 * and on failure to an alert. Closing the alert leads back to idle, from where it can be tried
 * again.
 */
import { useRouter } from 'expo-router'
import { useState } from 'react'
import { Image, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { performSignOut } from '@/session'
import { AlertModal, Button, H1, Paragraph } from '@/ui'
import { AppHeaderCircleButton } from '@/ui/header-buttons'
import { useLowWindow } from '@/ui/hooks'
import { AuthScreenLayout } from '@/ui/layout'
import { spacingTokens, typographyStyles } from '@/ui/tokens'
import { dynamicClient } from '@/wallet'
import hero from '../../../../assets/images/access-code-hero.png'

export function ReferralCodeWelcome({ onEnterCode }: { onEnterCode: () => void }) {
  const { t } = useTranslation()
  const router = useRouter()
  // One value rather than two flags, so a running sign-out and the alert about a failed one cannot
  // show together.
  const [logOut, setLogOut] = useState<'idle' | 'running' | 'failed'>('idle')
  const isLeaving = logOut === 'running'
  // The picture gets what the words leave.
  const isLow = useLowWindow()

  // Once it has succeeded the page is on its way out, and its buttons stay off.
  const leave = () => {
    // Read before the sign-out starts, as afterwards the token may no longer tell whether there
    // was one.
    const hadSession = Boolean(dynamicClient.auth.token)
    setLogOut('running')
    // With a session, success does nothing here, and the page counts on being led away from
    // elsewhere. Without one it goes to the root by itself. A rejected sign-out lands in the
    // second handler, which makes the buttons work again behind the alert.
    performSignOut().then(
      () => hadSession || router.replace('/'),
      () => setLogOut('failed'),
    )
  }

  // On a low window the words get smaller styles and less space around them. The picture's box may
  // shrink to nothing, so that words and button keep their room. The alert is opened by the state
  // alone, so whatever change it reports counts as closing.
  return (
    <AuthScreenLayout>
      <View style={{ flex: 1, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: spacingTokens.footerBottomGap }}>
        <View style={{ flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', height: 56 }}>
          <AppHeaderCircleButton label={t('referralCode.welcome.logOut')} disabled={isLeaving} onPress={leave} />
        </View>
        <View style={{ flex: 1, minHeight: 0, paddingVertical: isLow ? 0 : 16 }}>
          <Image source={hero} resizeMode="contain" aria-hidden style={{ flex: 1, width: '100%' }} />
        </View>
        <View style={{ gap: 8, paddingBottom: isLow ? 20 : 32 }}>
          <H1 {...(isLow ? typographyStyles.title1Emphasized : typographyStyles.xlTitleEmphasized)} color="$textPrimary" textAlign="center">
            {t('referralCode.welcome.title')}
          </H1>
          <Paragraph {...(isLow ? typographyStyles.footnoteRegular : typographyStyles.calloutRegular)} color="$textSecondary" textAlign="center">
            {t('referralCode.welcome.subtitle')}
          </Paragraph>
        </View>
        <Button fullWidth disabled={isLeaving} onPress={onEnterCode}>
          {t('referralCode.welcome.haveCode')}
        </Button>
      </View>
      <AlertModal
        open={logOut === 'failed'}
        onOpenChange={() => setLogOut('idle')}
        tone="warning"
        heading={t('referralCode.welcome.logOut')}
        body={t('referralCode.welcome.logOutError')}
        primary={{ label: t('referralCode.welcome.logOutErrorDismiss'), onPress: () => setLogOut('idle') }}
      />
    </AuthScreenLayout>
  )
}
