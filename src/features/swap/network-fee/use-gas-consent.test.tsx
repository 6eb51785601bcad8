// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import { afterEach, expect, test } from 'vitest'
import { inApp } from '@/testing/in-app'
import { useGasConsent, type GasConsent } from './use-gas-consent'

let consent: GasConsent
function Screen({ describe }: { describe?: (amount: string) => string }) {
  consent = useGasConsent(describe)
  return consent.modal
}
const show = (describe?: (amount: string) => string) => render(<Screen describe={describe} />, inApp)
afterEach(cleanup)

const ask = async (sol: string) => {
  const answers: boolean[] = []
  await act(async () => void consent.confirmUserPaysGas(sol).then((answer) => answers.push(answer)))
  return answers
}
const press = (label: string) => act(async () => void fireEvent.click(screen.getByRole('button', { name: label })))

test('the person decides, and what they have agreed to stays until it is reset', async () => {
  show()
  const { confirmUserPaysGas } = consent
  const agreed = await ask('0.00203928')
  await screen.findByText(/About 0.002039 SOL will be taken from your wallet to process this exchange/)
  expect(agreed).toEqual([])
  await press('Continue anyway')
  expect([agreed, consent.acceptedSol]).toEqual([[true], '0.002039 SOL'])

  const declined = await ask('1')
  await press('Cancel')
  expect([declined, consent.acceptedSol]).toEqual([[false], '0.002039 SOL'])
  act(consent.reset)
  expect(consent.acceptedSol).toBeNull()
  expect(consent.confirmUserPaysGas).toBe(confirmUserPaysGas)
})

test('every question has an answer: the next one ends it, and so does leaving, before or after it is asked', async () => {
  const { unmount } = show((amount) => `It costs ${amount}.`)
  const first = await ask('1')
  const second = await ask('2')
  expect([first, second]).toEqual([[false], []])
  await screen.findByText('It costs 2 SOL.')
  unmount()
  expect([await ask('3'), second]).toEqual([[false], [false]])
})
