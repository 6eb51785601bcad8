import type { Ref } from 'react'
import { WebView as PhoneWebView, type WebViewProps } from 'react-native-webview'

let tell = (_reason: string): void => {}

/** Hears of every load that has failed. */
export const onServicePageFailed = (listener: (reason: string) => void): void => void (tell = listener)

type ServiceWebViewProps = WebViewProps & { ref?: Ref<PhoneWebView> }

/** The bundler gives it to the wallet service's SDK, which shows its page in it and keeps a first failure to itself. */
export const WebView = ({ onError, onRenderProcessGone, ...props }: ServiceWebViewProps) => (
  <PhoneWebView
    {...props}
    onError={(event) => {
      tell(event.nativeEvent.description)
      onError?.(event)
    }}
    onHttpError={({ nativeEvent }) => tell(`HTTP ${nativeEvent.statusCode}`)}
    onRenderProcessGone={(event) => {
      // The SDK gives the view another address. But on Android it has died with its process, and shows nothing any more.
      onRenderProcessGone?.(event)
      tell('The page has died')
    }}
  />
)
