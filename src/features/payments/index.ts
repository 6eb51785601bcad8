export type { ConfirmUserPaysGas, ReadPasscode } from './questions'
export { isFoundAfter, isSeenBy } from './memory'
export { beginRun, type Run } from './run'
export { untilFinal } from './until-final'
