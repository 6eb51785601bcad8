import { expect, test, vi } from 'vitest'
import { getRentExemptMinLamports, getRentExemptMinLamportsSync, lamportsToSol, validateSolSend } from './sol-rent'

const askChain = vi.hoisted(() => vi.fn())
vi.mock('@/features/payments', () => ({ askChain }))

test.each([
  [1_000_000n, 1_000_000n, 'ok'],
  [109_120n, 1_000_000n, 'ok'],
  [500_000n, 1_000_000n, 'leavesDust'],
  [100_000n, 500_000n, 'dustBalance'],
  [1_000_001n, 1_000_000n, 'insufficientBalance'],
])('%s of %s lamports: %s', (amount, balance, verdict) => expect(validateSolSend(amount, balance, 890_880n)).toBe(verdict))

test('lamports read as SOL', () => {
  expect([0n, 12n, 890_880n, 1_500_000_000n].map(lamportsToSol)).toEqual(['0', '0.000000012', '0.00089088', '1.5'])
})

test('the chain is asked until it answers, and never again', async () => {
  askChain.mockRejectedValueOnce(new Error('away')).mockResolvedValue(900_000)
  expect(await Promise.all([getRentExemptMinLamports(), getRentExemptMinLamports()])).toEqual([890_880n, 890_880n])
  expect(await getRentExemptMinLamports()).toBe(900_000n)
  await getRentExemptMinLamports()
  expect(getRentExemptMinLamportsSync()).toBe(900_000n)
  expect(askChain).toHaveBeenCalledTimes(2)
})
