import { expectSoon, press } from './person'
import { cachedFiles } from './phone'
import { expect, play, test } from './world'

test('an open movement follows its record, stays unfolded, and gives its receipt as one file', async ({ page, world }) => {
  await page.clock.install()
  const id = '../pay/1'
  const receipt = { payoutCurrency: 'EUR', payoutAmount: '11', fixedFeeInToken: '0.5', schema: 'bank_sepa', recipient: { iban: 'DE89370400440532013000' } }
  await world.control('POST', '/movements', { id, person: 'nikos', type: 'off_ramp', status: 'processing', amount: '12', token: 'EURC', receipt })
  await world.openHome(page, 'nikos')
  await press(page, /Cash out.*12/)
  await press(page, /In progress/)
  await expect(page.getByText('Estimated 1 business day')).toBeVisible()

  await world.control('PATCH', `/movements/${encodeURIComponent(id)}`, { status: 'completed' })
  await expectSoon(page, page.getByText('Successful'))
  await expect(page.getByText('Transfer complete')).toBeVisible()
  await expect(page.getByText('Estimated 1 business day')).toBeHidden()

  await press(page, /View Receipt/)
  // Other news leaves it open.
  await world.control('POST', '/movements', { person: 'nikos', type: 'deposit', status: 'completed', amount: '1.23', token: 'EURC' })
  await expectSoon(page, page.getByText(/1,23/).first())
  const failure = page.getByRole('dialog').getByText('Couldn’t share the receipt')
  await play(page, 'fileSharing', { fails: true })
  await press(page, 'Share PDF')
  await expect(failure).toBeVisible()
  await play(page, 'fileSharing', { fails: false })
  await expect(failure).toBeHidden()
  await press(page, 'Share PDF')
  await expect.poll(() => cachedFiles(page)).toEqual(['receipt_.._pay_1.pdf'])
})
