import { expect, test } from 'vitest'
import { isAutoLockSuppressed, withoutAutoLock } from './app-lock-store'

test('the lock stays away until the last of several prompts has closed, however each ends', async () => {
  let fail = (_: Error) => {}
  let end = () => {}
  const first = withoutAutoLock(() => new Promise<never>((_, reject) => (fail = reject)))
  const second = withoutAutoLock(() => new Promise<void>((resolve) => (end = resolve)))
  fail(new Error('closed'))
  await expect(first).rejects.toThrow('closed')
  expect(isAutoLockSuppressed()).toBe(true)
  end()
  await second
  expect(isAutoLockSuppressed()).toBe(false)
})
