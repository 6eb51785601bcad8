import type { Page } from '@playwright/test'
import { button, field, press, pressOnPage, text } from './person'
import { operate } from './phone'
import { expect, play, test, type World } from './world'

const STEPS = '/profile/account/kyc-flow'

const onPage = (page: Page, name: string) => page.locator('iframe').last().contentFrame().getByRole('button', { name })

async function open(page: Page, world: World, person: string, step: string) {
  await world.openHome(page, person)
  await play(page, 'linksIn', { open: `${STEPS}/${step}` })
  await expect(page).toHaveURL(`${STEPS}/${step}`)
}

test('whatever goes wrong on the issuer’s page, people can try again or go on later', async ({ page, world }) => {
  await open(page, world, 'issuer-applied', 'hosted')
  await press(page, 'Allow')
  for (const [way, title] of [
    ['Camera is blocked', 'The camera is blocked'],
    ['Another error', 'Verification stopped'],
    ['Error page', 'Verification stopped'],
  ] as const) {
    await pressOnPage(page, way)
    await expect(text(page, title)).toBeVisible()
    await expect(button(page, 'Open settings')).toHaveCount(way === 'Camera is blocked' ? 1 : 0)
    await press(page, 'Try again')
    await expect(onPage(page, way)).toBeVisible()
  }
  await operate(page, 'webPage', 'endProcess')
  await expect(page.getByText(/free up memory/)).toBeVisible()
  await press(page, 'Continue verification later')
  await expect(page).toHaveURL('/profile/account')
})

test('the issuer’s terms are accepted by their page alone, which may need a second try', async ({ page, world }) => {
  await open(page, world, 'issuer-terms', 'terms')
  await pressOnPage(page, 'Let the next acceptance fail')
  await press(page, 'Accept')
  await expect(text(page, "The acceptance didn't go through. Please try again.")).toBeVisible()
  await expect(page).toHaveURL(`${STEPS}/terms`)
  await press(page, 'Accept')
  await expect(page).toHaveURL(`${STEPS}/result`)
})

test('pages of the issuer that say nothing keep nobody waiting', async ({ page, world }) => {
  await world.control('PATCH', '/people/issuer-terms', { isIssuerSilent: true })
  await page.clock.install()
  await open(page, world, 'issuer-terms', 'terms')
  await expect(onPage(page, 'Speak again')).toBeVisible()
  await expect(button(page, 'Accept')).toBeDisabled()
  await page.clock.fastForward(12_000)
  await press(page, 'Verify via web')

  await press(page, 'Allow')
  const loader = page.getByRole('progressbar').last()
  await expect(onPage(page, 'Finish verification')).toBeVisible()
  await expect(loader).toBeVisible()
  await page.clock.fastForward(8000)
  await expect(loader).toBeHidden()
})

test('who lives where the issuer serves nobody is told so, and can choose another country', async ({ page, world }) => {
  await open(page, world, 'bob', 'address')
  await press(page, /^Country,/)
  await field(page, 'Search country').fill('Russia')
  await page.getByRole('radio').first().click()
  await expect(text(page, "Your country isn't supported yet")).toBeVisible()
  await press(page, 'Change country')
  await expect(page).toHaveURL(`${STEPS}/address`)
  await expect(button(page, /^Country, Russia/)).toBeVisible()
})
