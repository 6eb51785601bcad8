export type { ConfirmUserPaysGas, ReadPasscode } from './questions'
export { beginRun, type Run } from './run'
export { untilFinal } from './until-final'
