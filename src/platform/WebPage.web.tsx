/*
 * Plays a phone's web view with an iframe. Each page that appears in the frame gets the message
 * bridge and the owner's early script, and its navigations are put to the owner. Loading, failure
 * and death are reported as events shaped like the phone's. The listeners are set up once, and
 * take the owner's latest callbacks from a ref.
 */
import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { played } from './device.web'
import { onEachPage, runIn, type FramePage } from './frame-pages.web'
import type * as phone from './WebPage'

const deaths = new Set<() => void>()
// Goes through a copy, so that a page mounted in answer to a death is not ended in the same go.
played('webPage', { endProcess: () => [...deaths].forEach((die) => die()) })

type NavigateEvent = Event & { destination: { url: string; sameDocument: boolean } }

export const WebPage: typeof phone.WebPage = (props) => {
  const { ref, source, style, containerStyle, startInLoadingState, renderLoading } = props
  const frame = useRef<HTMLIFrameElement>(null)
  const [isLoading, setLoading] = useState(true)
  const now = useRef(props)
  useLayoutEffect(() => void (now.current = props))

  // Null for a page of another origin, whose document is out of reach; the handle's methods then
  // do nothing.
  const page = () => (frame.current?.contentDocument ? (frame.current.contentWindow as FramePage) : null)
  useImperativeHandle(ref, () => ({
    injectJavaScript: (script) => void (page() && runIn(page()!, script)),
    postMessage: (data) => void page()?.dispatchEvent(new MessageEvent('message', { data })),
    reload: () => page()?.location.reload(),
  }))

  // Before the first picture, or the empty frame would be white in it.
  useLayoutEffect(() => {
    const shown = frame.current!
    const event = (more = {}) => {
      const url = shown.contentDocument?.location.href ?? shown.src
      return { nativeEvent: { url, title: shown.contentDocument?.title ?? '', loading: false, canGoBack: false, canGoForward: false, ...more } } as never
    }
    const forget = onEachPage(shown, (next) => {
      // The bridge comes before the script, which may already post a message.
      Object.assign(next, { ReactNativeWebView: { postMessage: (data: unknown) => now.current.onMessage?.(event({ data: String(data) })) } })
      const { injectedJavaScriptBeforeContentLoaded: script } = now.current
      if (script) runIn(next, script)
      const { navigation } = next as { navigation?: EventTarget }
      navigation?.addEventListener('navigate', (request) => {
        const { url, sameDocument } = (request as NavigateEvent).destination
        // Moves within the document go ahead unasked, and so does any other when the owner has no
        // say in it.
        const mayLoad = sameDocument || (now.current.onShouldStartLoadWithRequest?.({ url, isTopFrame: true } as never) ?? true)
        if (!mayLoad) request.preventDefault()
      })
    })
    // A blob address has the origin of the page that made it, so a failure is noticed for html as
    // well. onLoadEnd follows either outcome.
    const end = () => {
      setLoading(false)
      // The browser's own error page is the one page of our origin that cannot be reached.
      const hasFailed = !shown.contentDocument && new URL(shown.src).origin === location.origin
      if (hasFailed) now.current.onError?.(event({ code: -1, description: 'The page did not load' }))
      else now.current.onLoad?.(event())
      now.current.onLoadEnd?.(event())
    }
    const die = () => now.current.onDeath?.(event({ didCrash: true }))
    shown.addEventListener('load', end)
    deaths.add(die)
    return () => {
      forget()
      shown.removeEventListener('load', end)
      deaths.delete(die)
    }
  }, [])

  // Taken out as strings, so that a new source object with the same content does not load the page
  // again.
  const html = source && 'html' in source ? source.html : undefined
  const uri = source && 'uri' in source ? source.uri : undefined
  // Runs after the layout effect, so the load listener is in place before the address is set. An
  // html page's blob address is released when the html changes or the view goes.
  useEffect(() => {
    const address = html === undefined ? uri : URL.createObjectURL(new Blob([html], { type: 'text/html; charset=utf-8' }))
    if (address) frame.current!.src = address
    return () => void (html !== undefined && URL.revokeObjectURL(address!))
  }, [html, uri])

  return (
    <View style={[{ flex: 1, overflow: 'hidden' }, containerStyle]}>
      <View style={[{ flex: 1 }, style]}>
        {/* A frame is only transparent while it and its page are both dark. */}
        <iframe ref={frame} title="Web page" allow="camera; microphone" style={{ flex: 1, border: 0, colorScheme: 'dark' }} />
      </View>
      {startInLoadingState && isLoading && (renderLoading?.() ?? <ActivityIndicator style={{ position: 'absolute', inset: 0 }} />)}
    </View>
  )
}
