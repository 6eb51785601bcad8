export { DepositDrawer } from './drawer/DepositDrawer'
export { openDepositDrawer, pushDepositDrawerStep } from './drawer/drawer-store'
