import type { Page } from '@playwright/test'
import { expect, play, test } from './world'

const key = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const files = (page: Page) => page.evaluate(() => Object.keys((window as unknown as { device: { cachedFiles: object } }).device.cachedFiles))

test('an open movement follows its record, stays unfolded, and gives its receipt as one file', async ({ page, world }) => {
  const id = '../pay/1'
  const receipt = { payoutCurrency: 'EUR', payoutAmount: '11', fixedFeeInToken: '0.5', schema: 'bank_sepa', recipient: { iban: 'DE89370400440532013000' } }
  await world.control('POST', '/movements', { id, person: 'nikos', type: 'off_ramp', status: 'processing', amount: '12', token: 'EURC', receipt })
  await world.openHome(page, 'nikos')
  await key(page, /Cash out.*12/).click()
  await key(page, /In progress/).last().click()
  await expect(page.getByText('Estimated 1 business day')).toBeVisible()

  await world.control('PATCH', `/movements/${encodeURIComponent(id)}`, { status: 'completed' })
  await expect(page.getByText('Successful')).toBeVisible({ timeout: 15_000 })
  await expect(page.getByText('Transfer complete')).toBeVisible()
  await expect(page.getByText('Estimated 1 business day')).toBeHidden()

  await key(page, /View Receipt/).click()
  const failure = page.getByRole('dialog').getByText('Couldn’t share the receipt')
  await play(page, 'fileSharing', { fails: true })
  await key(page, 'Share PDF').click()
  await expect(failure).toBeVisible()
  await play(page, 'fileSharing', { fails: false })
  await expect(failure).toBeHidden()
  await key(page, 'Share PDF').click()
  await expect.poll(() => files(page)).toEqual(['receipt_.._pay_1.pdf'])
})
