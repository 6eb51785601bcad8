import { useEffect, useId, type ReactNode } from 'react'
import { playOutcome } from '@/platform/haptics'
import { showToast, type ToastPlacement, type ToastTone } from './toast-store'

type ToastProps = {
  message: string
  visible: boolean
  /** In place of the check mark. Never shown with an error. */
  icon?: ReactNode
  tone?: ToastTone
  placement?: ToastPlacement
}

/** For a toast that stands and falls with its page; the others use `toast.show`. Draws nothing where it stands: the hosts do. */
export function Toast({ message, visible, icon, tone = 'default', placement = 'top' }: ToastProps) {
  const owner = useId()
  useEffect(() => (visible ? showToast({ message, tone, icon, placement, owner }) : undefined), [visible, message, tone, icon, placement, owner])

  const isError = tone === 'error'
  useEffect(() => {
    if (visible) playOutcome(isError ? 'error' : 'success')
  }, [visible, isError])
  return null
}
