import type * as phone from './touch-area'

/** A browser knows no slop, so the element itself grows, and takes no more room for it. */
export const touchArea: typeof phone.touchArea = (by) => ({ style: { padding: by, margin: -by } })
