import type * as phone from './no-sideways'

// A browser scrolls even a hidden overflow once something in it gains the focus.
export const noSideways: typeof phone.noSideways = { overflowX: 'clip' } as object
