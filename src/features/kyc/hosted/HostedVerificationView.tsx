import { useEffect, useReducer, type ReactElement, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { openAppSettings } from '@/platform/links-out'
import { logLine, logWarning } from '@/platform/log'
import { AppWebView, Overlay } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import { Unread } from '../frame'
import { KycErrorScreen } from '../pages'
import { useCameraQuestion } from '../use-camera-question'
import { RAIN_HOSTED_INJECTION } from './check-script'
import { HostedLoader } from './HostedLoader'
import { isPageError, nextPageState, readPageMessage, type PageFailure } from './page-state'

type HostedVerificationViewProps = {
  /** Null while there is no address. */
  url: string | null
  linkFailed: boolean
  /** Stands in for the usual words when there is no address to be had. */
  linkFailure?: ReactElement
  /** Fetches a new address. */
  onRetry: () => void
  onClose: () => void
  /** Whatever begins with it ends the page, and is never opened. */
  finishUrl?: string
  onFinished?: () => void
}

/** How long a page may stay silent after it has loaded before people see it as it is. */
const SILENCE_MS = 8000

/** Shows the page on which a provider looks at documents and faces. */
export function HostedVerificationView({ url, linkFailed, linkFailure, onRetry, onClose, finishUrl, onFinished }: HostedVerificationViewProps) {
  const { t } = useTranslation()
  const [page, tell] = useReducer(nextPageState, { is: 'loading' })
  useCameraQuestion()
  useEffect(() => {
    if (page.is !== 'silent') return
    const timer = setTimeout(() => tell({ does: 'stay silent' }), SILENCE_MS)
    return () => clearTimeout(timer)
  }, [page])

  const retry = () => {
    tell({ does: 'begin again' })
    onRetry()
  }
  if (page.is === 'failed') return <PageProblem why={page.why} onRetry={retry} onLater={onClose} />
  if (!url)
    return (
      <HostedFrame onClose={onClose}>{linkFailed ? (linkFailure ?? <Unread text={t('profile.kyc.hostedError')} onRetry={onRetry} />) : <HostedLoader />}</HostedFrame>
    )
  return (
    <HostedFrame onClose={onClose}>
      <AppWebView
        source={{ uri: url }}
        allowsInlineMediaPlayback
        mediaCapturePermissionGrantType="grant"
        injectedJavaScriptBeforeContentLoaded={RAIN_HOSTED_INJECTION}
        onMessage={({ nativeEvent }) => {
          const message = readPageMessage(nativeEvent.data)
          if (!message) return
          if (isPageError(message)) logWarning('[kyc] hosted page error', message)
          else logLine('[kyc] hosted page event', message)
          tell({ does: 'say', ...message })
        }}
        onLoadEnd={() => tell({ does: 'load' })}
        onError={({ nativeEvent }) => {
          logWarning('[kyc] hosted page failed to load', { code: nativeEvent.code })
          tell({ does: 'fail to load' })
        }}
        onRenderProcessGone={() => {
          logWarning('[kyc] hosted page renderer gone')
          tell({ does: 'die' })
        }}
        onShouldStartLoadWithRequest={({ url: next }) => {
          if (!finishUrl || !next.startsWith(finishUrl)) return true
          onFinished?.()
          return false
        }}
      />
      {page.is !== 'open' && <Cover />}
    </HostedFrame>
  )
}

/** What waits for a page, or stands in for it, has its frame. */
export function HostedFrame({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets()
  return (
    <AppScreenShell scrollable={false} onClose={onClose}>
      <View style={{ flex: 1, paddingBottom: bottom }}>{children}</View>
    </AppScreenShell>
  )
}

/** Lies over a page that has not shown anything yet. */
const Cover = () => (
  <Overlay style={{ backgroundColor: colors.surface.primary }}>
    <HostedLoader />
  </Overlay>
)

function PageProblem({ why, onRetry, onLater }: { why: PageFailure; onRetry: () => void; onLater: () => void }) {
  const { t } = useTranslation()
  return (
    <KycErrorScreen
      title={t(`kyc.hostedError.${why}.title`)}
      message={t(`kyc.hostedError.${why}.body`)}
      hints={[]}
      onRetry={onRetry}
      onLater={onLater}
      onOpenSettings={why === 'camera' ? () => void openAppSettings() : undefined}
    />
  )
}
