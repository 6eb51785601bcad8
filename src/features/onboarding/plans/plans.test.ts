// @vitest-environment jsdom
import { expect, test } from 'vitest'
import * as english from '@/i18n/en'
import { translate } from '@/i18n'
import { planFeatureSections, planHighlights, planIds, planStatKeys, planText } from './plans'

const text = (key: string) => planText(translate, key)
const rows = planFeatureSections.flatMap((section) => section.rows)

test('every text of the table is shown, and none is missing', () => {
  for (const plan of planIds) {
    const withText = rows.filter(({ included }) => included?.[plan] === undefined).map(({ key }) => key)
    expect(withText.toSorted()).toEqual(Object.keys(english.plans[plan].values).toSorted())
    expect(planHighlights[plan].map(({ key }) => key)).toEqual(Object.keys(english.plans[plan].highlights))
    expect(planStatKeys.every((key) => text(`${plan}.stats.${key}`))).toBe(true)
  }
  expect(rows.map(({ key }) => key).toSorted()).toEqual(Object.keys(english.plans.rows).toSorted())
  expect(planFeatureSections.map(({ key }) => key)).toEqual(Object.keys(english.plans.sections))
})

test('a row without a second line has none, not the name of a text', () => {
  expect(text('rows.usdYield.subtitle')).toBe('Paid daily')
  expect(text('rows.virtualCards.subtitle')).toBe('')
})
