/*
 * Marks a view with a data attribute, and adds the one style rule that reaches the texts inside
 * it.
 */
import type * as phone from './centred-lines'

export const centredLines: typeof phone.centredLines = { dataSet: { centredLines: '' } }

if (typeof document !== 'undefined') {
  const rule = document.createElement('style')
  rule.textContent = '[data-centred-lines] [dir] { max-width: 100%; overflow: hidden; overflow-wrap: normal; text-align: center; text-overflow: ellipsis }'
  document.head.append(rule)
}
