/*
 * Remembers in a played record whether the bar is hidden, and rejects without changing that while
 * `refuses` is set.
 */
import { played } from './device.web'
import type * as phone from './navigation-bar'

const bar = played('navigationBar', { hidden: false, refuses: false })
bar.hidden = false

export const hideNavigationBar: typeof phone.hideNavigationBar = async (hidden) => {
  if (bar.refuses) throw new Error('The navigation bar refuses')
  bar.hidden = hidden
}
