export { openDepositDrawer } from './deposit-drawer-store'
export { DepositDrawer } from './DepositDrawer'
