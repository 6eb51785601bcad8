// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { AccessibilityInfo, Platform } from 'react-native'
import { expect, test, vi } from 'vitest'
import { useSpokenChange } from './spoken-change'

test('an iPhone speaks each change of a text, but neither what stood there first nor its end', () => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios')
  const speak = vi.spyOn(AccessibilityInfo, 'announceForAccessibility')
  const { rerender } = renderHook(useSpokenChange, { initialProps: 'Create passcode' })
  // The first text equals the one the hook began with. The empty one is remembered without being
  // spoken, so "Confirm passcode" then counts as a change, and its repeat does not run the effect
  // again.
  for (const text of ['Create passcode', '', 'Confirm passcode', 'Confirm passcode']) rerender(text)
  expect(speak.mock.calls).toEqual([['Confirm passcode']])
})
