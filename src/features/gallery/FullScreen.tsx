/*
 * Shows a button that opens a window over the whole screen. The content is a function that
 * receives `close`; it is called only while the window is open, so its state starts afresh each
 * time.
 */
import { useState, type ReactNode } from 'react'
import { ModalWindow } from '@/platform/ModalWindow'
import { Button } from '@/ui'

/** A button that opens a whole screen, which closes itself. */
export function FullScreen({ name, children }: { name: string; children: (close: () => void) => ReactNode }) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        {name}
      </Button>
      <ModalWindow visible={isOpen} onBackRequest={close} onDismissed={close}>
        {isOpen && children(close)}
      </ModalWindow>
    </>
  )
}
