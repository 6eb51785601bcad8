import { useEffect, useLayoutEffect, useRef } from 'react'
import { Modal, View } from 'react-native'
import { onBackRequest as listenForBack } from './back-request.web'
import type * as phone from './ModalWindow'

/** The toolkit's window covers the page, which is the app's frame, and hears Escape; the panel's back button is added here. */
export function ModalWindow({ visible, name, onBackRequest, onDismissed, children }: phone.ModalWindowProps) {
  const latest = useRef(onBackRequest)
  useEffect(() => {
    latest.current = onBackRequest
  })
  useLayoutEffect(() => {
    if (!visible) return
    const opener = usedIn(lastUse)
    // The toolkit gives the focus to something else first.
    return () => {
      const closing = lastUse
      // Whoever has gone on to something else meanwhile keeps the focus there.
      setTimeout(() => lastUse === closing && giveBackFocus(opener), 50)
    }
  }, [visible])
  useEffect(() => {
    if (!visible) return
    return listenForBack(() => {
      latest.current()
      return true
    })
  }, [visible])

  return (
    <Modal visible={visible} transparent animationType="none" onRequestClose={onBackRequest} onDismiss={onDismissed}>
      <View ref={(view) => void (name && (view as unknown as HTMLElement | null)?.closest('[aria-modal]')?.setAttribute('aria-label', name))} style={{ flex: 1 }}>
        {children}
      </View>
    </Modal>
  )
}

/** The last press or key. A press with a finger or a mouse leaves the browser's focus where it was. */
let lastUse: Event | undefined
if (typeof document !== 'undefined') {
  for (const event of ['pointerdown', 'keydown']) document.addEventListener(event, (use) => void (lastUse = use), true)
}

const usedIn = (use?: Event) => (use?.target instanceof Element ? use.target.closest('button, [role], [tabindex="0"]') : null)

/** To the button that has opened the window. A field would bring up its keyboard. */
function giveBackFocus(element: Element | null): void {
  // One that has gone leaves the focus where the toolkit has put it.
  const opener = (element?.isConnected ? element : document.activeElement) as HTMLElement | null
  if (!opener || opener.matches('input')) return
  // Another window may have come in the place of this one.
  if (Array.from(document.querySelectorAll('[aria-modal]')).at(-1)?.contains(opener) === false) return
  opener.focus({ preventScroll: true })
  // After typing, the browser draws its ring for fingers too.
  if (lastUse?.type !== 'pointerdown') return
  opener.style.outlineStyle = 'none'
  opener.addEventListener('blur', () => opener.style.removeProperty('outline-style'), { once: true })
}
