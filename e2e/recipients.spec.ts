/*
 * Drives the choice of a recipient through the app's own pages, against a backend whose answers
 * the tests can delay or refuse. Most tests start at openRecipients, which goes from Ada's home to
 * the list, while pay links enter from outside through play. Rules for the backend have to be in
 * place before the step whose request they concern. What the tests then look at is the address,
 * the number of matching buttons and whether a sheet is shown.
 */
import type { Page } from '@playwright/test'
import { button, expectSoon, field, press, text } from './person'
import { expect, play, test, type World } from './world'

const SEARCH = 'Exact name, @tag, solana address or banking info'

async function openRecipients(page: Page, world: World) {
  await world.withoutTopUpHint('ada')
  await world.openHome(page, 'ada')
  await press(page, 'Send')
}

/**
 * A press of 700 ms without movement, which opens the person's sheet where a short click would
 * choose the person.
 */
const hold = async (page: Page, name: RegExp) => {
  await button(page, name).hover()
  await page.mouse.down()
  await page.waitForTimeout(700)
  await page.mouse.up()
}

test('a pay link comes before an open drawer, and the keys find no button that has not appeared yet', async ({ page, world }) => {
  await openRecipients(page, world)
  await expect(button(page, 'Add recipient')).toHaveCount(1)
  await hold(page, /^Nikos Pappas/)
  await expect(text(page, 'Total sent')).toBeVisible()
  await play(page, 'linksIn', { open: 'ulvera://pay/bob_2' })
  // An earlier page can still hold a row with the same name, so the last match is taken, the one
  // on top.
  await button(page, /^Bob Finch/)
    .last()
    .click()
  await expect(page).toHaveURL('/send/amount')
})

test('a long address ends within its row', async ({ page, world }) => {
  await openRecipients(page, world)
  await hold(page, /^Cold wallet/)
  const address = page.getByText(/^33yf.{30,}/)
  await expect(address).toBeVisible()
  // Text can be visible and still run out of its box, so the right edges are compared.
  expect(await address.evaluate((shown) => shown.getBoundingClientRect().right <= shown.parentElement!.getBoundingClientRect().right)).toBe(true)
})

test('somebody found by name is whom the money is for, and Back leads past the search', async ({ page, world }) => {
  await openRecipients(page, world)
  await press(page, SEARCH)
  await field(page, SEARCH).fill('otto lind')
  // The second click of the double click must not open another amount page: one step back has to
  // reach the recipients, and the next one home.
  await button(page, /^Otto Lind/)
    .last()
    .dblclick()
  await expect(page).toHaveURL('/send/amount')
  await page.goBack()
  await expect(page).toHaveURL('/send/recipient')
  await page.goBack()
  await expect(page).toHaveURL('/')
})

test('each pay link finds its own person, even while the search of the last one is open', async ({ page, world }) => {
  await world.openHome(page, 'ada')
  await play(page, 'linksIn', { open: 'ulvera://pay/nikos' })
  await expect(button(page, /@nikos/)).toBeVisible()
  await play(page, 'linksIn', { open: 'ulvera://pay/bob_2' })
  await expect(field(page, SEARCH)).toHaveValue('bob_2')
  await expect(button(page, /@bob_2/)).toHaveCount(1)
  await expect(button(page, /@nikos/)).toHaveCount(0)
  // A single Close reaches home, so the second link has changed the open search instead of laying
  // another one over it.
  await press(page, 'Close')
  await expect(page).toHaveURL('/')
})

test('contacts that cannot be read are not called missing, and come as soon as they can', async ({ page, world }) => {
  // The clock has to be installed before the page loads, so that the page's timers run on it.
  await page.clock.install()
  const { id } = await world.control<{ id: string }>('POST', '/rules', { method: 'GET', path: '/contacts', times: 0, status: 500 })
  await openRecipients(page, world)
  // A check for something hidden passes at once, so the app first gets 2.5 seconds in which it
  // could wrongly say that there are no friends.
  await page.waitForTimeout(2500)
  await expect(text(page, 'No friends yet')).toBeHidden()
  await expect(button(page, 'Friends')).toBeHidden()
  await world.control('DELETE', `/rules/${id}`)
  await expectSoon(page, button(page, /^Bob Finch/))
})

test('a friend whose saving is answered late does not open the closed sheet again', async ({ page, world }) => {
  await openRecipients(page, world)
  await hold(page, /^Nikos Pappas/)
  // The answer takes 1.5 seconds, which leaves time to close the sheet before it arrives.
  await world.control('POST', '/rules', { method: 'POST', path: '/contacts/friends', delayMs: 1500 })
  await press(page, 'Save to contacts')
  await press(page, 'Close')
  await press(page, 'Friends')
  await expect(button(page, /^Nikos Pappas/)).toBeVisible()
  await page.waitForTimeout(500)
  await expect(text(page, 'Total sent')).toBeHidden()
})
