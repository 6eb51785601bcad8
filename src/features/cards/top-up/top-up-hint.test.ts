/*
 * Checks the rule for the card top-up hint: one set of facts that passes it, then the same set
 * with a single fact changed.
 */
import { expect, test } from 'vitest'
import { shouldShowCardTopUpHint, type TopUpHintFacts } from './top-up-hint'

/**
 * Every condition holds here, and any positive balance will do. Each row below overrides one fact,
 * so a failing row names the broken condition.
 */
const ready: TopUpHintFacts = { isCardTopUpShow: true, focused: true, hasCard: true, otherSheetsOpen: false, mainBalanceUsd: '0.01' }

test.each<[string, Partial<TopUpHintFacts>, boolean]>([
  ['shows to whom the backend wishes, with a card and money', {}, true],
  ['needs the wish', { isCardTopUpShow: undefined }, false],
  ['needs its screen in front', { focused: false }, false],
  ['needs a card', { hasCard: false }, false],
  ['waits for other sheets', { otherSheetsOpen: true }, false],
  ['needs money', { mainBalanceUsd: '0' }, false],
  ['needs money that is known', { mainBalanceUsd: undefined }, false],
])('the hint %s', (_, facts, shows) => expect(shouldShowCardTopUpHint({ ...ready, ...facts })).toBe(shows))
