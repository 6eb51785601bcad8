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

type ToastStore = {
  current: ShownToast | null
  /** The hosts inside sheets, the uppermost last. */
  modalHosts: readonly string[]
}

/** One slot for the whole app: the toast shown last wins. */
export const useToastStore = create<ToastStore>(() => ({ current: null, modalHosts: [] }))

/** Gives back what withdraws the toast, unless another has taken the slot since. */
export function showToast(toast: ShownToast): () => void {
  useToastStore.setState({ current: toast })
  return () => useToastStore.setState(({ current }) => (current?.owner === toast.owner ? { current: null } : {}))
}

/** Puts a host on top of all others: a sheet opens above those that are open. */
export function addModalHost(host: string): () => void {
  useToastStore.setState(({ modalHosts }) => ({ modalHosts: [...modalHosts, host] }))
  return () => useToastStore.setState(({ modalHosts }) => ({ modalHosts: modalHosts.filter((other) => other !== host) }))
}
