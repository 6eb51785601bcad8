// @vitest-environment jsdom
import { expect, test, vi } from 'vitest'
import { i18n, translate as t } from '@/i18n'
import { newsText, type News } from './news'

const now = new Date(2025, 6, 5, 14, 5)
const news = (says: News['says'], kind: News['payment']['kind'], shown: News['payment']['shown'], sentAt = now.getTime()): News => ({
  says,
  payment: { kind, shown },
  sentAt,
  isOwn: false,
})

test.each([
  ['en', news('wentThrough', 'payment', { amount: '$5', name: 'Bob' }), 'Your $5 to Bob from 14:05 went through. Nothing more was sent.'],
  ['en', news('onItsWay', 'exchange', { amount: '€10', name: 'SOL' }), 'Your exchange of €10 for SOL from 14:05 is on its way. Nothing more was sent.'],
  ['en', news('wentThrough', 'topUp', { amount: '€20' }, now.getTime() - 86_400_000), 'Your card top-up of €20 from 4 Jul, 14:05 went through. Nothing more was sent.'],
  ['el', news('onItsWay', 'withdrawal', { amount: '7 $' }), 'Η ανάληψη 7 $ από την κάρτα (14:05) είναι σε εξέλιξη. Δεν στάλθηκε τίποτε άλλο.'],
])('a payment is named as people confirmed it (%s)', async (language, heard, text) => {
  vi.useFakeTimers({ now, toFake: ['Date'] })
  await i18n.changeLanguage(language)
  expect(newsText(heard, t)).toBe(text)
  vi.useRealTimers()
})
