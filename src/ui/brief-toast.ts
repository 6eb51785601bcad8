import type { ReactNode } from 'react'
import { playOutcome } from '@/platform/haptics'
import { showToast, useToastStore, type ToastPlacement, type ToastTone } from './toast-store'

/** How long a toast usually stays. */
export const TOAST_DURATION_MS = 2000

type ToastOptions = {
  tone?: ToastTone
  placement?: ToastPlacement
  /** In place of the check mark. Never shown with an error. */
  icon?: ReactNode
  durationMs?: number
  /** The same text that still stands begins anew: a failure that happens again, but not a second "Copied". */
  restart?: boolean
}

const OWNER = 'toast.show'

let timer: ReturnType<typeof setTimeout> | undefined

export const toast = {
  /** Outlasts the page that asked. Gives back what takes it away earlier. */
  show(message: string, { tone = 'default', placement = 'top', icon, durationMs = TOAST_DURATION_MS, restart = false }: ToastOptions = {}): () => void {
    const { current } = useToastStore.getState()
    const stands = current?.owner === OWNER && current.message === message
    const hide = () => {
      const now = useToastStore.getState().current
      if (now?.owner === OWNER && now.message === message) useToastStore.setState({ current: null })
    }
    if (stands && !restart) return hide
    clearTimeout(timer)
    showToast({ message, tone, icon, placement, owner: OWNER })
    playOutcome(tone === 'error' ? 'error' : 'success')
    timer = setTimeout(hide, durationMs)
    return hide
  },
}
