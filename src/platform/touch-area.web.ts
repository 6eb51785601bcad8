import type * as phone from './touch-area'

/** A browser knows no slop, so the element itself grows, and takes no more room for it. */
export const touchArea: typeof phone.touchArea = (by) => {
  if (typeof by === 'number') return { style: { padding: by, margin: -by } }
  const { top, right, bottom, left } = by
  return {
    style: {
      paddingTop: top,
      paddingRight: right,
      paddingBottom: bottom,
      paddingLeft: left,
      marginTop: -top,
      marginRight: -right,
      marginBottom: -bottom,
      marginLeft: -left,
    },
  }
}
