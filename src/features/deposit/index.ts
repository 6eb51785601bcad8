export { DepositDrawer } from './drawer/DepositDrawer'
export { openDepositDrawer, pushDepositDrawerStep } from './drawer/drawer-store'
export { useDepositFromAfar } from './drawer/use-deposit-from-afar'
