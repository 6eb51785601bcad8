import type { Ref } from 'react'
import { WebView, type WebViewProps } from 'react-native-webview'
import type { WebViewRenderProcessGoneEvent, WebViewTerminatedEvent } from 'react-native-webview/lib/WebViewTypes'

export type WebPageHandle = Pick<WebView, 'injectJavaScript' | 'postMessage' | 'reload'>
export type PageDeathEvent = WebViewRenderProcessGoneEvent | WebViewTerminatedEvent

export type WebPageProps = Omit<WebViewProps, 'onRenderProcessGone' | 'onContentProcessDidTerminate'> & {
  ref?: Ref<WebPageHandle>
  /** The system has ended the page's process, and nothing is shown any more. */
  onDeath?: (event: PageDeathEvent) => void
}

/** Each of the two systems has its own name for a page's death. */
export const WebPage = ({ ref, onDeath, ...rest }: WebPageProps) => (
  <WebView {...rest} ref={ref as Ref<WebView>} onRenderProcessGone={onDeath} onContentProcessDidTerminate={onDeath} />
)
