/*
 * Checks how channels are grouped into corridors and how names, fees and limits come out as text.
 * The channel helper fills in a plain USD channel, so that a case states just the fields it is
 * about. The real translations are used, so the expected values are finished texts.
 */
import { expect, test } from 'vitest'
import type { FiatChannel } from '@/api'
import { translate as t } from '@/i18n'
import { channelFixedFeeLabel, channelFxFeeIsConditional, channelFxFeeLabel, channelLimitLabel } from './channel-labels'
import { corridorOptions, railLabel, schemaBlurbKey, schemaLabel } from './corridors'

const channel = (fields: Partial<FiatChannel> = {}): FiatChannel => ({ currency: 'USD', schemas: ['bank_us'], rail: 'ach', ...fields })

test('a corridor is closed only when nothing that serves it takes new accounts', () => {
  // This channel serves both kinds and the next one serves SEPA alone, so SEPA lists two channels
  // and SEPA Instant one. The closed channel does not close SEPA as long as this one is open.
  // 'eur' and 'EUR' have to match, and the USD channel has to stay out.
  const both = channel({ currency: 'eur', schemas: ['bank_sepa', 'bank_sepa_instant'] })
  const old = channel({ currency: 'EUR', schemas: ['bank_sepa'], canOpenNew: false })
  expect(corridorOptions([both, channel(), old], 'EUR')).toEqual([
    { schema: 'bank_sepa', channels: [both, old], closed: false },
    { schema: 'bank_sepa_instant', channels: [both], closed: false },
  ])
  expect(corridorOptions([old], 'eur')).toEqual([{ schema: 'bank_sepa', channels: [old], closed: true }])
  expect(corridorOptions(undefined, 'EUR')).toEqual([])
})

test('networks that nobody has heard of have a name, too', () => {
  // The schema bank_mena_local has no entry, so it loses its prefix and is spelled out, while the
  // rail mena_local has an entry and gets the text from there.
  expect(['bank_uk', 'bank_mena_local', 'new_kind'].map(schemaLabel)).toEqual(['Faster Payments', 'MENA LOCAL', 'NEW KIND'])
  expect(['mena_local', 'pix_instant'].map(railLabel)).toEqual(['Local transfer', 'PIX INSTANT'])
  expect(t(schemaBlurbKey('bank_sepa_instant'))).toBe('Receive SEPA transfers')
  expect(t(schemaBlurbKey('bank_brl'))).toBe('Receive transfers on this rail')
})

const schedule = (fixedFee: { upTo?: string; userPays: string }[], targetSpreadBps?: number) => ({ ulveraSchedule: { fixedFee, targetSpreadBps } })

// The last two columns are the fixed fee and the exchange fee. An unknown fixed fee is null and
// one of '0' reads "Free", whereas an exchange fee gives null in both cases.
test.each<[string, Partial<FiatChannel>, string | null, string | null]>([
  ['nothing known', {}, null, null],
  ['a fee and a spread', { feeFixed: '2.5', feeBps: 80 }, '$2.50', '0.80%'],
  ['a fee of nothing', { feeFixed: '0', feeBps: 0 }, 'Free', null],
  ['a schedule takes the place of both', { feeFixed: '9', feeBps: 80, ...schedule([{ upTo: '1000', userPays: '3' }]) }, '$3', null],
  ['tiers', schedule([{ upTo: '1000', userPays: '0' }, { userPays: '2.5' }], 125), 'Free up to $1,000\n$2.50 over $1,000', '1.25%'],
  ['a schedule without tiers', { feeFixed: '4', ...schedule([], 50) }, '$4', '0.50%'],
])('what a channel costs: %s', (_, fields, fixed, fx) => {
  expect([channelFixedFeeLabel(channel(fields), t), channelFxFeeLabel(channel(fields))]).toEqual([fixed, fx])
})

test('only who converts pays for it, where the account is in a currency to settle in', () => {
  const isConditional = (fields: Partial<FiatChannel>) => channelFxFeeIsConditional(channel(fields), ['USD', 'EUR'])
  // It takes a schedule, a spread above zero and a currency from the list together. The GBP case
  // fails on the currency, and the last one has feeBps but no schedule.
  expect(isConditional({ currency: 'eur', ...schedule([], 50) })).toBe(true)
  expect(isConditional({ currency: 'GBP', ...schedule([], 50) })).toBe(false)
  expect(isConditional({ currency: 'EUR', feeBps: 50 })).toBe(false)
})

test('a limit of nothing is none', () => {
  expect(['50000', '0', '', undefined].map((limitMax) => channelLimitLabel(channel({ limitMax })))).toEqual(['$50,000', null, null, null])
})
