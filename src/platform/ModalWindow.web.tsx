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
    const opener = lastUsed
    // The toolkit gives the focus to something else first.
    return () => void setTimeout(() => giveBackFocus(opener), 50)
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
      <View
        ref={(view) => void (name && (view as unknown as HTMLElement | null)?.closest('[aria-modal]')?.setAttribute('aria-label', name))}
        style={{ flex: 1 }}
      >
        {children}
      </View>
    </Modal>
  )
}

/** What was pressed last. A press with a finger or a mouse leaves the browser's focus where it was. */
let lastUsed: Element | null = null
if (typeof document !== 'undefined') {
  const note = ({ target }: Event) => void (lastUsed = target instanceof Element ? target.closest('button, [role], [tabindex="0"]') : null)
  for (const event of ['pointerdown', 'keydown']) document.addEventListener(event, note, true)
}

/** To the button that has opened the window. A field would bring up its keyboard. */
function giveBackFocus(opener: Element | null): void {
  if (opener?.isConnected && !opener.matches('input')) (opener as HTMLElement).focus({ preventScroll: true })
}
