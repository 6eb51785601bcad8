import type { Ref } from 'react'
import { WebView as PhoneWebView, type WebViewProps } from 'react-native-webview'

let tell = (_reason: string): void => {}

/** Hears of every load that has failed. */
export const onServicePageFailed = (listener: (reason: string) => void): void => void (tell = listener)

type ServiceWebViewProps = WebViewProps & { source: { uri: string }; ref?: Ref<PhoneWebView> }

/**
 * The bundler gives it to the wallet service's SDK, which shows its page in it and keeps a first failure to itself:
 * after 20 s it would load the page again, and clear what that has stored.
 */
export const WebView = ({ onError, ...props }: ServiceWebViewProps) => (
  <PhoneWebView
    {...props}
    onError={(event) => {
      tell(event.nativeEvent.description)
      onError?.(event)
    }}
    onHttpError={({ nativeEvent: { url, statusCode } }) => {
      // A frame within the page may fail, too.
      if (url === props.source.uri) tell(`HTTP ${statusCode}`)
    }}
  />
)
