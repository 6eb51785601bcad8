import type * as phone from './centred-lines'

export const centredLines: typeof phone.centredLines = { dataSet: { centredLines: '' } }

if (typeof document !== 'undefined') {
  const rule = document.createElement('style')
  rule.textContent = '[data-centred-lines] [dir] { text-align: center }'
  document.head.append(rule)
}
