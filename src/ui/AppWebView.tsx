/*
 * Wraps the platform's web page with the app's background and dark scheme script, and puts a fresh
 * page in its place when its process dies. The count of deaths serves as the React key, so a new
 * count unmounts the old page and mounts another.
 */
import { useState } from 'react'
import { WebPage, type PageDeathEvent, type WebPageProps } from '@/platform/WebPage'
import { DARK_SCHEME_SCRIPT } from './dark-scheme-script'
import { KeyboardAvoidingView } from './KeyboardAvoidingView'
import { colors } from './tokens/palette'

type AppWebViewProps = Omit<WebPageProps, 'onDeath'> & { onRenderProcessGone?: (event: PageDeathEvent) => void }

/** Shows an outside page in the app's dark look. A page whose process dies starts again from its source. */
export function AppWebView({ injectedJavaScriptBeforeContentLoaded: script, style, onRenderProcessGone, ...rest }: AppWebViewProps) {
  const [deaths, setDeaths] = useState(0)
  return (
    <KeyboardAvoidingView style={{ flex: 1 }}>
      <WebPage
        key={deaths}
        {...rest}
        forceDarkOn
        style={[{ backgroundColor: colors.surface.primary }, style]}
        injectedJavaScriptBeforeContentLoaded={script ? `${DARK_SCHEME_SCRIPT}\n${script}` : DARK_SCHEME_SCRIPT}
        onDeath={(event) => {
          // The caller hears of the death first, while the old page is still mounted.
          onRenderProcessGone?.(event)
          // With an unchanged key React would keep the dead page where it is.
          setDeaths((count) => count + 1)
        }}
      />
    </KeyboardAvoidingView>
  )
}
