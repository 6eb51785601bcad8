import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getKycEndorsementHosted, kycEndorsementQueryKey, useHostedLink } from '@/api'
import { useTranslation } from '@/i18n'
import { useHiddenTabBar, WEB_ORIGIN } from '@/navigation'
import { AppWebView } from '@/ui'
import { Spinner, Unread } from '../frame'
import { useCameraQuestion } from '../use-camera-question'

/** While the app is developed, its own origin is not a secure one, and has the provider's pages. */
const ORIGINS = ['https://*', WEB_ORIGIN]

/** The provider's page for what an endorsement needs. It tells the app nothing. */
export function EndorsementPage({ code }: { code: string }) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const { url, error, renew } = useHostedLink([...kycEndorsementQueryKey(code), 'hosted'], () => getKycEndorsementHosted(code))
  useCameraQuestion()
  useHiddenTabBar()
  if (!url) return error ? <Unread text={t('profile.kyc.hostedError')} onRetry={renew} /> : <Spinner />
  return (
    <View style={{ flex: 1, paddingBottom: bottom }}>
      <AppWebView
        source={{ uri: url }}
        originWhitelist={ORIGINS}
        allowsInlineMediaPlayback
        mediaCapturePermissionGrantType="grant"
        startInLoadingState
        renderLoading={() => <Spinner />}
      />
    </View>
  )
}
