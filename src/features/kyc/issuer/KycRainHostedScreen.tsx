/*
 * Shows the issuer's page behind a link that is fetched for this visit, and swaps it for a loader
 * as soon as somebody closes or finishes it. The handlers of the owner decide where to go next.
 * When the screen goes away, the stored KYC status counts as outdated.
 */
import { useEffect, useState } from 'react'
import { getRainHosted, KYC_STATUS_QUERY_KEY, useHostedLink } from '@/api'
import { queryClient } from '@/api/query-client'
import { useHiddenTabBar, WEB_ORIGIN } from '@/navigation'
import { HostedFrame, HostedLoader, HostedVerificationView } from '../hosted'

/**
 * The same constant goes into the request for the link and into the view as finishUrl, so the two
 * cannot drift apart.
 */
const FINISH_URL = `${WEB_ORIGIN}/kyc/rain/done`

/** The card issuer's own page for documents and faces. */
export function KycRainHostedScreen({ onBack, onFinished }: { onBack: () => void; onFinished: () => void }) {
  const { url, error, renew } = useHostedLink(['kyc', 'rain', 'hosted'], () => getRainHosted(FINISH_URL, 'en'))
  // The way on hangs on the issuer's answer, which takes a moment.
  const [isLeaving, setLeaving] = useState(false)
  // Makes a handler that first puts the loader in place of the page and then leaves. Nothing sets
  // isLeaving back, so the page does not return while this screen lives.
  const leaving = (leave: () => void) => () => {
    setLeaving(true)
    leave()
  }
  useHiddenTabBar()
  // The effect itself does nothing; its cleanup runs when the screen is removed. What people did
  // on the page may have changed their status, so it has to be read again.
  useEffect(() => () => void queryClient.invalidateQueries({ queryKey: KYC_STATUS_QUERY_KEY }), [])

  if (isLeaving) {
    // The close button calls onBack as it is, since the loader is already shown. It stays a way
    // out if the answer takes long.
    return (
      <HostedFrame onClose={onBack}>
        <HostedLoader />
      </HostedFrame>
    )
  }
  return (
    <HostedVerificationView url={url} linkFailed={error !== null} onRetry={renew} onClose={leaving(onBack)} finishUrl={FINISH_URL} onFinished={leaving(onFinished)} />
  )
}
