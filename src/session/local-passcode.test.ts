// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { useAuthenticatedUser } from '@/wallet'
import { service } from '@/wallet/fake-wallet-service'
import { useOnboardingStore } from './onboarding-store'
import { useLookForPasscode } from './local-passcode'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
const looks = vi.hoisted(() => ({}) as Record<string, (isPresent: boolean) => void>)
vi.mock('./device-passcode', () => ({
  reconcilePasscodeOwner: async () => {},
  hasLocalPasscode: (userId: string) => new Promise((resolve) => void (looks[userId] = resolve)),
}))

const enter = (userId: string | null) => act(async () => service.setUser(userId ? { userId } : null))
const answer = (userId: string, isPresent: boolean) => act(async () => looks[userId]!(isPresent))

const found = () => useOnboardingStore.getState().localPasscode

beforeEach(async () => {
  renderHook(() => useLookForPasscode(useAuthenticatedUser()))
  await enter('ada')
})

test('a late answer about the last person’s passcode replaces nothing', async () => {
  await enter('bob')
  await answer('bob', false)
  await answer('ada', true)
  expect(found()).toEqual({ userId: 'bob', isPresent: false })
})

test('the answer goes with the person behind the token, and is looked for anew once they are back', async () => {
  await answer('ada', true)
  expect(found()).toMatchObject({ isPresent: true })
  await enter(null)
  await enter('ada')
  expect(found()).toBeNull()
  await answer('ada', false)
  expect(found()).toMatchObject({ isPresent: false })
})
