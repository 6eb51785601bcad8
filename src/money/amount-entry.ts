import { sanitizeAmountInput } from './decimal'

export type AmountSeparators = { group: string; decimal: string }

/** The marks follow the main currency, whatever currency is being entered. */
export const amountSeparators = (code: string): AmountSeparators =>
  code === 'EUR' ? { group: '.', decimal: ',' } : { group: ',', decimal: '.' }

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

export function displayAmountToRaw(text: string, { group }: AmountSeparators, maxDecimals: number): string {
  const typed = text.replace(/\s/g, '')
  // A keypad's decimal key may give the layout's group mark, so a mark at the end opens the decimals before group marks go.
  const endsInMark = /[.,]$/.test(typed)
  const raw = sanitizeAmountInput((endsInMark ? typed.slice(0, -1) : typed).replaceAll(group, ''), maxDecimals)
  return endsInMark && maxDecimals > 0 && !raw.includes('.') ? `${raw || '0'}.` : raw
}

/** Once the decimals are full, the field takes no further character. */
export function amountInputMaxLength(raw: string, display: string, maxDecimals: number): number | undefined {
  const point = raw.indexOf('.')
  return point >= 0 && raw.length - point - 1 >= maxDecimals ? display.length : undefined
}

export function clampAmountDecimals(raw: string, decimals: number): string {
  const point = raw.indexOf('.')
  if (point < 0) return raw
  return decimals <= 0 ? raw.slice(0, point) : raw.slice(0, point + 1 + decimals)
}
