import { useEffect, useId, type ReactNode } from 'react'
import { playOutcome } from '@/platform/haptics'
import { showToast, type ToastPlacement, type ToastTone } from './toast-store'

/** How long callers keep a toast visible. */
export const TOAST_DURATION_MS = 2000

type ToastProps = {
  message: string
  visible: boolean
  /** In place of the check mark. Never shown with an error. */
  icon?: ReactNode
  tone?: ToastTone
  placement?: ToastPlacement
}

/** Draws nothing where it stands: the hosts do. */
export function Toast({ message, visible, icon, tone = 'default', placement = 'top' }: ToastProps) {
  const owner = useId()
  useEffect(() => {
    if (visible) return showToast({ message, tone, icon, placement, owner })
  }, [visible, message, tone, icon, placement, owner])

  const isError = tone === 'error'
  useEffect(() => {
    if (visible) playOutcome(isError ? 'error' : 'success')
  }, [visible, isError])
  return null
}
