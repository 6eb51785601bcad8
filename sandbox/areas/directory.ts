/*
 * Finds people, tells whether a tag is free and gives the caller a new one. Checking and claiming
 * both go through `readTag` and `isTaken`, which look at the people as they are now, so a claimed
 * tag counts as taken from the next call on.
 */
import { Refusal, type Area } from '../area'
import type { Person, World } from '../world'

const TAG = /^[a-z0-9_]{3,15}$/
const RESERVED = ['admin', 'ulvera', 'alice']
/** Free when asked for, gone when claimed. */
const LOST_RACE = 'race_tag'

/**
 * A person's own tag is not taken for them, so they can claim it again.
 */
const isTaken = (world: World, tag: string, person: Person) => RESERVED.includes(tag) || world.people.some((other) => other !== person && other.me.username === tag)

function readTag(value: unknown): string {
  if (typeof value !== 'string' || !TAG.test(value)) throw new Refusal(422, 'A tag has 3 to 15 small letters, digits or underscores.')
  return value
}

/** People find each other by tag, full name or address, and always by the whole of it. */
export const directory: Area = {
  calls: {
    'GET /users/search': ({ world, person, query }) => {
      const term = (query.q ?? '').toLowerCase()
      return world.people.flatMap((other) => {
        const { username, firstName, lastName, avatarUrl, isSearchable } = other.me
        const solanaAddress = other.wallet?.address
        // Missing parts leave an empty name, and empty names are skipped below, so an empty search
        // finds nobody.
        const names = [username, [firstName, lastName].filter(Boolean).join(' '), solanaAddress]
        // Only an explicit false hides a person; without the setting they are found.
        const isFound = other !== person && isSearchable !== false && names.some((name) => name && name.toLowerCase() === term)
        return isFound ? [{ id: other.id, username, firstName, lastName, avatarUrl, solanaAddress }] : []
      })
    },
    'GET /usernames/check/:name': ({ world, person, params }) => ({ available: !isTaken(world, readTag(params.name), person) }),
    'POST /usernames': ({ world, person, body }) => {
      const username = readTag(body?.username)
      if (username === LOST_RACE || isTaken(world, username, person)) throw new Refusal(409, 'That tag is already taken.')
      // The tag is set after all checks, so a refusal keeps the old one.
      if (!person.wallet) throw new Refusal(409, 'Your wallet is not ready yet.')
      person.me.username = username
      return { username, solanaAddress: person.wallet.address }
    },
  },
}
