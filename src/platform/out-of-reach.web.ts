import type * as phone from './out-of-reach'

// In a browser keys would still find it.
export const outOfReach: typeof phone.outOfReach = { pointerEvents: 'none', visibility: 'hidden' } as object

export const withinReach: typeof phone.withinReach = { pointerEvents: 'auto', visibility: 'inherit' } as object
