/** Whole units as requests write them: "12.5", without sign, grouping and exponent. */
export const isAmount = (value: unknown): boolean => /^\d+(\.\d+)?$/.test(String(value))

/** "12.5" in base units. What lies below the last unit is cut off. */
export function toUnits(amount: string | number, decimals: number): bigint {
  const [whole = '0', part = ''] = String(amount).split('.')
  return BigInt(whole + part.slice(0, decimals).padEnd(decimals, '0'))
}

/** Base units as decimal text, without idle zeros. */
export function fromUnits(units: bigint, decimals: number): string {
  const digits = (units < 0n ? -units : units).toString().padStart(decimals + 1, '0')
  const whole = digits.slice(0, digits.length - decimals)
  const part = digits.slice(digits.length - decimals).replace(/0+$/, '')
  return `${units < 0n ? '-' : ''}${whole}${part && `.${part}`}`
}
