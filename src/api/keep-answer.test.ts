/*
 * Checks that a saved record settles a read still under way, and that it no longer does so once
 * the cache was cleared between lateWrite and keepAnswer.
 */
import { expect, test } from 'vitest'
import { keepAnswer } from './keep-answer'
import { lateWrite, queryClient } from './query-client'
import { USER_ME_QUERY_KEY, type UserMe } from './users'

const record = (id: string) => ({ id }) as UserMe

function readSlowly() {
  let answer = (_: UserMe) => {}
  const queryFn = () => new Promise<UserMe>((resolve) => (answer = resolve))
  // Looks answer up only when called, since queryFn replaces the empty function.
  return { read: queryClient.fetchQuery({ queryKey: USER_ME_QUERY_KEY, queryFn }), answer: (me: UserMe) => answer(me) }
}

test('whoever waits for the first read of a record gets what was saved meanwhile', async () => {
  const { read } = readSlowly()
  // Nothing answers this read, so only the saved record can end the wait.
  keepAnswer(record('saved'), lateWrite())
  expect(await read).toEqual(record('saved'))
})

test('what the last person saved, answered after their sign-out, does not stop the read of the next one', async () => {
  const write = lateWrite()
  queryClient.clear()
  const { read, answer } = readSlowly()
  keepAnswer(record('last'), write)
  answer(record('next'))
  expect(await read).toEqual(record('next'))
})
