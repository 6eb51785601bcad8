import type { ReactNode } from 'react'
import { create } from 'zustand'

export type ToastTone = 'default' | 'error'
export type ToastPlacement = 'top' | 'bottom'

export type ShownToast = {
  message: string
  tone: ToastTone
  icon: ReactNode
  placement: ToastPlacement
  /** The `Toast` that shows it, and the only one that may take it away. */
  owner: string
}

type ToastStore = { current: ShownToast | null; modalHosts: number }

/** One slot for the whole app: the toast shown last wins. */
export const useToastStore = create<ToastStore>(() => ({ current: null, modalHosts: 0 }))

/** Gives back what withdraws the toast, unless another has taken the slot since. */
export function showToast(toast: ShownToast): () => void {
  useToastStore.setState({ current: toast })
  return () => useToastStore.setState(({ current }) => (current?.owner === toast.owner ? { current: null } : {}))
}

/** Counts a host inside a sheet; while there is one, the root's host draws nothing. */
export function addModalHost(): () => void {
  useToastStore.setState(({ modalHosts }) => ({ modalHosts: modalHosts + 1 }))
  return () => useToastStore.setState(({ modalHosts }) => ({ modalHosts: modalHosts - 1 }))
}
