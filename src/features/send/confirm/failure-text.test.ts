import { expect, test } from 'vitest'
import type { Explanation } from '@/failures'
import { failureText } from './failure-text'

const AGAIN = 'send.confirm.error.subtitle'

test.each<[string, Explanation, string]>([
  ['people are asked to try again', { key: 'dynamic.errors.insufficientFunds' }, `dynamic.errors.insufficientFunds\n${AGAIN}`],
  ['unless the reason does so itself', { key: 'dynamic.errors.transferExpired' }, 'dynamic.errors.transferExpired'],
  ['whoever may have paid already looks first', { key: 'dynamic.errors.transferAlreadySubmitted' }, 'dynamic.errors.transferAlreadySubmitted'],
  ['where nobody knows the reason, that is all', { key: 'dynamic.errors.unknown' }, AGAIN],
  ['the backend may give a reason', { plain: 'Not today.' }, `Not today.\n${AGAIN}`],
  ['or ask itself', { plain: 'We had a problem. Please Try Again.' }, 'We had a problem. Please Try Again.'],
])('%s', (_, why, text) => expect(failureText(why, (key) => key)).toBe(text))
