import { useEffect, useRef } from 'react'
import { Modal } from 'react-native'
import { onBackRequest as listenForBack } from './back-request.web'
import type * as phone from './ModalWindow'

/** The toolkit's window covers the page, which is the app's frame, and hears Escape; the panel's back button is added here. */
export function ModalWindow({ visible, onBackRequest, onDismissed, children }: phone.ModalWindowProps) {
  const latest = useRef(onBackRequest)
  useEffect(() => {
    latest.current = onBackRequest
  })
  useEffect(() => {
    if (!visible) return
    return listenForBack(() => {
      latest.current()
      return true
    })
  }, [visible])

  return (
    <Modal visible={visible} transparent animationType="none" onRequestClose={onBackRequest} onDismiss={onDismissed}>
      {children}
    </Modal>
  )
}
