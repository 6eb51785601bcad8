// @vitest-environment jsdom
import { fireEvent, render, screen, within } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { inApp } from '@/testing/in-app'
import { WalletDevicesScreen } from './WalletDevicesScreen'

vi.mock('expo-router', () => ({ useIsFocused: () => true }))
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

// The store outlives the test: a further one in this file would start without the watch.
test('a device leaves the list once its removal is confirmed, and the other stays', async () => {
  render(<WalletDevicesScreen card={{ last4: '4821' }} onBack={() => {}} />, inApp)
  // A string has to match the whole text, so "Pixel" does not find "Pixel Watch".
  const listed = () => ['Pixel', 'Pixel Watch'].filter((name) => screen.queryByText(name))
  fireEvent.click(screen.getByRole('button', { name: /Pixel Watch/ }))
  expect(listed()).toEqual(['Pixel', 'Pixel Watch'])
  const question = await screen.findByRole('dialog')
  // Searched within the dialog, because the bin in the row carries the device's name as well.
  fireEvent.click(within(question).getByRole('button', { name: /Pixel Watch/ }))
  expect(listed()).toEqual(['Pixel'])
})
