/*
 * Shows the issuer's terms in a web view and follows the acceptance through the messages that the
 * page sends. The outer component obtains the link and swaps in a retry view when the link or the
 * page is lost; the inner one runs the nextTermsPage reducer for a single link. Pressing the
 * button only injects a request into the page. The phase changes when the page answers, and
 * 'completed' is what calls onDone.
 */
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getRainTerms, KYC_STATUS_QUERY_KEY, USER_ME_QUERY_KEY, useHostedLink } from '@/api'
import { readAgain } from '@/api/query-client'
import { useTranslation } from '@/i18n'
import { useHiddenTabBar } from '@/navigation'
import { logWarning } from '@/platform/log'
import type { WebPageHandle } from '@/platform/WebPage'
import { AppWebView, Button, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { Spinner, Unread } from '../../frame'
import { KYC_TERMS_BRIDGE_TIMEOUT_MS } from '../../rhythm'
import { TermsLegalLine } from './TermsLegalLine'
import { FRESH_PAGE, nextTermsPage, readTermsMessage } from './terms-page'
import { SUBMIT_TERMS, TERMS_RELAY } from './terms-script'

type KycTermsScreenProps = {
  onBack: () => void
  /** The issuer's page says that the terms are accepted. */
  onDone: () => void
  onOpenHosted: () => void
}

/**
 * Stands outside the component, so useHostedLink gets the same function at each render.
 */
const getTerms = () => getRainTerms({ color: colors.text.primary, backgroundColor: 'transparent' })

/** The issuer's own page with the terms of its card. */
export function KycTermsScreen({ onBack, ...rest }: KycTermsScreenProps) {
  const { t } = useTranslation()
  const { url, error, renew } = useHostedLink(['kyc', 'rain', 'terms'], getTerms)
  // A link serves one visit, so a page that is gone needs another one.
  const [lostUrl, setLostUrl] = useState<string | null>(null)
  useHiddenTabBar()
  // Runs when the screen goes away, whichever way it was left, because the acceptance may have
  // changed both the status and the account.
  useEffect(() => () => void readAgain(KYC_STATUS_QUERY_KEY, USER_ME_QUERY_KEY), [])
  // The lost link is compared with the current one, so nothing needs resetting: as soon as renew
  // brings a different url, the two no longer match and the page is shown again.
  const isLost = error !== null || (url !== null && url === lostUrl)
  return (
    <AppScreenShell scrollable={false} onClose={onBack}>
      {isLost ? (
        <Unread text={t('kyc.terms.loadError')} onRetry={renew} onOpenHosted={rest.onOpenHosted} />
      ) : url ? (
        <TermsPageView key={url} url={url} onLost={() => setLostUrl(url)} {...rest} />
      ) : (
        <Spinner />
      )}
    </AppScreenShell>
  )
}

/**
 * Mounted with the url as its key, so a new link starts with a fresh reducer, a fresh timer and an
 * empty web view.
 */
function TermsPageView({ url, onLost, onDone, onOpenHosted }: { url: string; onLost: () => void } & Omit<KycTermsScreenProps, 'onBack'>) {
  const { t } = useTranslation()
  const { bottom } = useSafeAreaInsets()
  const webPage = useRef<WebPageHandle>(null)
  const [{ phase, hasFailed, isSilent }, tell] = useReducer(nextTermsPage, FRESH_PAGE)

  useEffect(() => {
    // Counts from mounting and is not stopped by a message. It need not be: the reducer turns
    // isSilent to true only from null, so a page that has spoken keeps false.
    const timer = setTimeout(() => tell({ does: 'stay silent' }), KYC_TERMS_BRIDGE_TIMEOUT_MS)
    return () => clearTimeout(timer)
  }, [])

  // Gives the effect the latest onDone without making it a dependency. Otherwise a parent that
  // passes a new function at each render would set off the effect again while the phase is still
  // 'completed'.
  const finish = useEffectEvent(onDone)
  useEffect(() => {
    if (phase === 'completed') finish()
  }, [phase])

  // Called during render with the wording for the log, it returns the handler that logs and
  // reports the loss when the event comes.
  const lose = (how: string) => () => {
    logWarning(`[kyc] terms page ${how}`)
    onLost()
  }
  return (
    <View style={{ flex: 1, gap: 12 }}>
      <AppWebView
        ref={webPage}
        source={{ uri: url }}
        style={{ backgroundColor: 'transparent' }}
        startInLoadingState
        renderLoading={() => <Spinner />}
        injectedJavaScriptBeforeContentLoaded={TERMS_RELAY}
        onMessage={({ nativeEvent }) => {
          // Text that is not JSON gives null and is dropped. A message with an unknown state still
          // goes to the reducer, where it leaves the phase alone but ends the silence.
          const message = readTermsMessage(nativeEvent.data)
          if (message) tell(message)
        }}
        onError={lose('failed to load')}
        onRenderProcessGone={lose('renderer gone')}
      />
      <View style={{ gap: 8, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: bottom }}>
        <TermsLegalLine />
        <Notice text={hasFailed ? t('kyc.terms.acceptFailed') : isSilent ? t('kyc.terms.bridgeSilent') : null} />
        <Button
          fullWidth
          disabled={phase !== 'ready' && phase !== 'submitting'}
          loading={phase === 'submitting'}
          onPress={() => webPage.current?.injectJavaScript(SUBMIT_TERMS)}
        >
          {t('kyc.terms.accept')}
        </Button>
        {isSilent && (
          <Button fullWidth variant="secondary" onPress={onOpenHosted}>
            {t('profile.kyc.hostedCta')}
          </Button>
        )}
      </View>
    </View>
  )
}

/**
 * A null text renders nothing at all, not an empty line.
 */
const Notice = ({ text }: { text: string | null }) =>
  text && (
    <Text role="status" {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
      {text}
    </Text>
  )
