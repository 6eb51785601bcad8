/*
 * Starts a sandbox and tries the offers that the overview lists for one person. The world is reset
 * before each offer, so none builds on the one before. A plain button passes if its answer has no
 * message, a setting if each choice, once sent, is marked as the present one.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from '..'
import type { Offer } from '../offers'
import { callersOf } from '../test-caller'

let world: Sandbox
const { control } = callersOf(() => world)

beforeAll(async () => void (world = await startSandbox({ port: 5900 })))
afterAll(() => world.close())

const offers = async (): Promise<Offer[]> => {
  const { offers, person } = await control('GET /overview?person=ada')
  return [...Object.values<Offer[]>(offers).flat(), ...person.offers]
}

test('every setting on the page can be chosen and then shows as it is; every button does something', async () => {
  for (const offer of await offers()) {
    world.reset()
    if (!('choices' in offer)) expect(await control(offer.call, offer.body), offer.label).not.toHaveProperty('message')
    else
      for (const { label, body } of offer.choices) {
        await control(offer.call, body)
        // Fetched anew, because isNow in the first list describes the state before this choice.
        const now = (await offers()).find((one) => one.label === offer.label)
        expect(now, `${offer.label}: ${label}`).toMatchObject({ choices: expect.arrayContaining([{ label, body, isNow: true }]) })
      }
  }
})
