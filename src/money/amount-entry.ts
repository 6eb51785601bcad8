import { sanitizeAmountInput } from './decimal'

export type AmountSeparators = { group: string; decimal: string }

/** The marks follow the main currency, whatever currency is being entered. */
export const amountSeparators = (code: string): AmountSeparators => (code === 'EUR' ? { group: '.', decimal: ',' } : { group: ',', decimal: '.' })

function inThrees(digits: string, mark: string): string {
  const groups: string[] = []
  for (let end = digits.length; end > 0; end -= 3) groups.unshift(digits.slice(Math.max(0, end - 3), end))
  return groups.join(mark)
}

export function formatAmountDisplay(raw: string, { group, decimal }: AmountSeparators): string {
  const [whole = '', fraction] = raw.split('.')
  const grouped = whole.replace(/\d+$/, (digits) => inThrees(digits, group))
  return fraction === undefined ? grouped : grouped + decimal + fraction
}

const fractionOf = (raw: string) => raw.split('.')[1] ?? ''

/**
 * What a change of the field's text makes of the raw amount that it showed `before`. Once the decimals are full they take
 * no further digit, while everything before the mark can still be corrected.
 */
export function displayAmountToRaw(text: string, marks: AmountSeparators, maxDecimals: number, before: string): string {
  const added = addedTo(formatAmountDisplay(before, marks), text)
  if (added.length > 1 && /[.,]/.test(added)) return sanitizeAmountInput(pastedAmount(text, marks), maxDecimals)
  const raw = typedAmount(text, marks, maxDecimals)
  const isFull = maxDecimals > 0 && fractionOf(before).length === maxDecimals
  return isFull && fractionOf(typedAmount(text, marks, Infinity)).length > maxDecimals ? before : raw
}

/** What stands between the beginning and the end that both texts share. */
function addedTo(before: string, text: string): string {
  let start = 0
  while (start < before.length && before[start] === text[start]) start++
  let end = 0
  while (end < before.length - start && end < text.length - start && before.at(-1 - end) === text.at(-1 - end)) end++
  return text.slice(start, text.length - end)
}

function typedAmount(text: string, { group }: AmountSeparators, maxDecimals: number): string {
  const typed = text.replace(/\s/g, '')
  // A keypad's decimal key may give the layout's group mark, so a mark at the end opens the decimals before group marks go.
  const endsInMark = /[.,]$/.test(typed)
  const raw = sanitizeAmountInput((endsInMark ? typed.slice(0, -1) : typed).replaceAll(group, ''), maxDecimals)
  return endsInMark && maxDecimals > 0 && !raw.includes('.') ? `${raw || '0'}.` : raw
}

/** An amount from elsewhere may be written in any layout. Its last mark opens the decimals, unless it only parts thousands. */
function pastedAmount(text: string, { group }: AmountSeparators): string {
  const plain = text.replace(/[^\d.,]/g, '')
  const at = Math.max(plain.lastIndexOf('.'), plain.lastIndexOf(','))
  const mark = plain.charAt(at)
  const [whole, fraction] = [plain.slice(0, at).replace(/\D/g, ''), plain.slice(at + 1)]
  const standsAlone = !/[.,]/.test(plain.slice(0, at))
  const partsThousands = plain.indexOf(mark) !== at || (standsAlone && fraction.length === 3 && mark === group && Number(whole) !== 0)
  return partsThousands ? whole + fraction : `${whole}.${fraction}`
}

export function clampAmountDecimals(raw: string, decimals: number): string {
  const point = raw.indexOf('.')
  if (point < 0) return raw
  return decimals <= 0 ? raw.slice(0, point) : raw.slice(0, point + 1 + decimals)
}
