import { expect, test } from 'vitest'
import { withoutSecrets } from './without-secrets'

const SIGNATURE = '5VERv8NMvzbJMEkV8xnrLkEaWRtSz9CosKDYjCJjBRnbJLgp8uirBgmQpjKhoR4tjF3ZpRzrFmBV6UjKdiSZkQUW'
const TOKEN = 'eyJhbGciOiJFUzI1NiJ9.eyJzdWIiOiJhZGEifQ.c2lnbmF0dXJl'

test.each([
  ['a token in a text', `refused ${TOKEN} twice`, 'refused ••• twice'],
  ['a bearer header in a text', 'Authorization: Bearer abc.def', 'Authorization: Bearer •••'],
  ['a one-time code by its name', { code: '482913' }, { code: '•••' }],
  ['an error code stays readable', { code: 'wrong_code', lifiCode: 1005 }, { code: 'wrong_code', lifiCode: 1005 }],
  ['JSON inside a text', '{"password":"hunter2","name":"ada"}', '{"password":"•••","name":"ada"}'],
  ['a wallet password by its form', 'ab'.repeat(32), '•••'],
  ['a card number, but not any long number', 'card 4111 1111 1111 1111 of order 4111111111111112', 'card ••1111 of order 4111111111111112'],
  ['what people look for', 'GET /api/v1/users/search?q=someone%40private.example 503 (12 ms)', 'GET /api/v1/users/search 503 (12 ms)'],
  ['a name with a quotation mark', "GET /users/search?q=O'Brien failed", 'GET /users/search failed'],
  ['no more than the address of a logged JSON text', '{"url":"https://a.example/b?q=x","status":503}', '{"url":"https://a.example/b","status":503}'],
  ['no question', 'Log in / sign up? Later?', 'Log in / sign up? Later?'],
  ['fields that hold a query alone', { 'http.query': '?q=x', 'url.query': '?q=x', query_string: { q: 'x' }, method: 'GET' }, { method: 'GET' }],
  ['whose payment it was', `GET /transfers/status/${SIGNATURE} 503 (12 ms)`, 'GET /transfers/status/5VERv8••• 503 (12 ms)'],
  ['the tag that somebody tries', '{"url":"/api/v1/usernames/check/ada_b","status":503}', '{"url":"/api/v1/usernames/check/•••","status":503}'],
  ['no address of a token', 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v', 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v'],
  ['deep in lists and records', { a: [{ b: { passcode: '123456', kept: 1 } }] }, { a: [{ b: { passcode: '•••', kept: 1 } }] }],
  ['a token, but not when it ends', { token: { text: TOKEN, exp: 1767225600 } }, { token: { text: '•••', exp: 1767225600 } }],
])('hides %s', (_, given, shown) => {
  expect(withoutSecrets(given)).toEqual(shown)
})

test('an error keeps its name and text, without the secrets of its cause', () => {
  const error = Object.assign(new Error(`no ${TOKEN}`, { cause: { token: TOKEN } }), { status: 401 })
  expect(withoutSecrets(error)).toMatchObject({ name: 'Error', message: 'no •••', status: 401, cause: { token: '•••' } })
})

test('a record that contains itself ends', () => {
  const record: Record<string, unknown> = { password: 'x' }
  record.self = record
  expect(withoutSecrets(record)).toMatchObject({ password: '•••' })
})
