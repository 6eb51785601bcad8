/*
 * Shows a small light page in the app's web view and lists what comes back from it: its messages,
 * a navigation that was held back, and the end of its render process. The buttons above ask the
 * page for a message by a script, or open the permission alert for each kind in English and in
 * Greek.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { i18n } from '@/i18n'
import type { WebPageHandle } from '@/platform/WebPage'
import { AppWebView, Button, showPermissionSettingsAlert, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { SideBySide } from '../Samples'

/** Asks for the light look, has no colours of its own, and tells what it looked like when its first script ran. */
const LIGHT_PAGE = `<!doctype html><html><head>
<meta name="color-scheme" content="light"><meta name="viewport" content="width=device-width">
<script>const first = document.documentElement.style.colorScheme + ', ' + window.mark</script>
</head><body><h1>A light page</h1><p>With <a href="https://example.org/done">an end</a> and a field: <input></p>
<script>ReactNativeWebView.postMessage('at its first script: ' + first)</script></body></html>`

/**
 * The language changes before the alert opens, so that its texts can follow, and nothing here sets
 * it back afterwards.
 */
export default function WebPages() {
  // Null until the web view is mounted, hence the optional call. The injected script answers
  // through postMessage and so lands in the same list.
  const page = useRef<WebPageHandle>(null)
  const [heard, setHeard] = useState<string[]>([])
  const hear = (what: string) => setHeard((before) => [...before, what])
  return (
    <View style={{ flex: 1, padding: 16, gap: 16 }}>
      <SideBySide>
        {(['camera', 'gallery'] as const).flatMap((kind) =>
          (['en', 'el'] as const).map((language) => (
            <Button key={kind + language} size="xs" variant="secondary" onPress={() => void i18n.changeLanguage(language).then(() => showPermissionSettingsAlert(kind))}>
              {`${kind}, ${language}`}
            </Button>
          )),
        )}
        <Button size="xs" variant="secondary" onPress={() => page.current?.injectJavaScript("ReactNativeWebView.postMessage('hello')")}>
          Ask the page
        </Button>
      </SideBySide>
      <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
        {heard.join('\n')}
      </Text>
      <AppWebView
        ref={page}
        source={{ html: LIGHT_PAGE }}
        injectedJavaScriptBeforeContentLoaded="window.mark = 'marked'"
        onMessage={({ nativeEvent }) => hear(nativeEvent.data)}
        onShouldStartLoadWithRequest={({ url }) => {
          // The link in the page ends like this: it is noted, and the page stays. Other addresses
          // load.
          if (!url.endsWith('/done')) return true
          hear(`kept from ${url}`)
          return false
        }}
        onRenderProcessGone={() => hear('the page has died')}
      />
    </View>
  )
}
