/*
 * Pins which stablecoin is preselected for a main currency and two balances, down to balances
 * under a cent and a currency left undefined.
 */
import { expect, test } from 'vitest'
import { resolvePreferredFiatId } from './preferred-fiat'

// 0.0027 EURC is under a cent and counts as nothing, so USDC wins; exactly 0.01 is enough to keep
// EURC.
test.each([
  ['EUR', '0', '5', 'usdc'],
  ['EUR', '1', '5', 'eurc'],
  ['EUR', '0', '0', 'eurc'],
  ['EUR', '0.0027', '5', 'usdc'],
  ['EUR', '0.01', '5', 'eurc'],
  ['USD', '0.5', '0', 'eurc'],
  [undefined, '1', '1', 'usdc'],
] as const)('with %s as the main currency, %s EURC and %s USDC, %s is preselected', (code, eurc, usdc, id) => {
  expect(
    resolvePreferredFiatId(
      [
        { id: 'eurc', balance: eurc },
        { id: 'usdc', balance: usdc },
      ],
      code,
    ),
  ).toBe(id)
})

test('with no assets the own stablecoin is named', () => {
  expect(resolvePreferredFiatId([], 'EUR')).toBe('eurc')
})
