/*
 * Holds one open flag in a personal store, with a function to set it and one to clear it.
 */
import { personalStore } from '@/session'

export const useDepositDrawerStore = personalStore('deposit drawer', { open: false })

export const openDepositDrawer = (): void => useDepositDrawerStore.setState({ open: true })

export const closeDepositDrawer = (): void => useDepositDrawerStore.setState({ open: false })
