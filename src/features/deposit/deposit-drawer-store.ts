import { create } from 'zustand'

export const useDepositDrawerStore = create(() => ({ open: false }))

export const openDepositDrawer = (): void => useDepositDrawerStore.setState({ open: true })

export const closeDepositDrawer = (): void => useDepositDrawerStore.setState({ open: false })
