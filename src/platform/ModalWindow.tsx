import type { ReactNode } from 'react'
import { Modal } from 'react-native'
import { BelowKeyboard } from './AboveKeyboard'

export type ModalWindowProps = {
  visible: boolean
  /** What screen readers call it. */
  name?: string
  onBackRequest: () => void
  /** Not every phone reports it. */
  onDismissed: () => void
  children: ReactNode
}

/** A transparent window above the whole app, under the bars of the system, without a motion of its own. */
export function ModalWindow({ visible, onBackRequest, onDismissed, children }: ModalWindowProps) {
  return (
    <Modal visible={visible} transparent animationType="none" statusBarTranslucent navigationBarTranslucent onRequestClose={onBackRequest} onDismiss={onDismissed}>
      <BelowKeyboard>{children}</BelowKeyboard>
    </Modal>
  )
}
