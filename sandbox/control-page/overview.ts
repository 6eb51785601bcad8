/*
 * Serves the control page with its style and script, and one answer holding the state that the
 * page draws. Areas of the world may bring their own controls, briefs and offers, which are
 * gathered here by walking the list of areas. The page's files are read from disk on each request.
 * The overview carries shortened request rows; a whole logged request comes from its own call by
 * id.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { Answer, type OpenCalls } from '../area'
import { ACCESS_CODE } from '../areas/referral'
import type { Offer } from '../offers'
import { PASSCODE } from '../people'
import type { LoggedRequest, RequestLog } from '../request-log'
import type { Rules } from '../rules'
import type { Person, World } from '../world'

const MOST_REQUESTS = 200
const MOST_MAILS = 6

const read = (file: string) => readFileSync(join(import.meta.dirname, file), 'utf8')

function page(world: World): Answer {
  const calls = world.areas.flatMap(({ controls }) => Object.keys(controls ?? {})).sort()
  const facts = { webOrigin: world.addresses.web, accessCode: ACCESS_CODE, passcode: PASSCODE, calls }
  // A replacement given as a function is taken literally, so a $ in the facts has no special
  // meaning. Escaping the less-than sign keeps a closing script tag inside a value from ending the
  // element early.
  return Answer.page(read('page.html').replace('{"facts":0}', () => JSON.stringify(facts).replaceAll('<', '\\u003c')))
}

/** Groups of the same title grow together, whichever areas they come from. */
function worldOffers(world: World): Record<string, Offer[]> {
  const groups: Record<string, Offer[]> = {}
  // Lists are copied into a fresh array per title, so no area's own list grows.
  for (const { offers } of world.areas) for (const [title, list] of Object.entries(offers?.(world) ?? {})) (groups[title] ??= []).push(...list)
  return groups
}

const briefOf = (world: World, person: Person) => world.areas.flatMap(({ brief }) => brief?.(person, world) ?? []).filter((words) => words)

const closeUp = (world: World, person: Person) => ({
  name: person.name,
  firstName: person.me.firstName,
  lastName: person.me.lastName,
  username: person.me.username,
  email: person.email,
  address: person.wallet?.address,
  balances: person.wallet && world.chain.holdings(person.wallet.address),
  offers: world.areas.flatMap(({ personal }) => personal?.(person, world) ?? []),
})

/**
 * Naming the fields keeps the rest of each logged request out of an answer that the page fetches
 * every second.
 */
const row = ({ id, at, system, method, path, person, status, lost, ms }: LoggedRequest) => ({ id, at, system, method, path, person, status, lost, ms })

/** The controls as people use them: a page, and all that it shows in one answer. */
export const controlPage = (rules: Rules, log: RequestLog): OpenCalls => ({
  'GET /': ({ world }) => page(world),
  'GET /page.css': () => new Answer(200, read('page.css'), { 'Content-Type': 'text/css; charset=utf-8' }),
  'GET /page.js': () => new Answer(200, read('page.js'), { 'Content-Type': 'text/javascript; charset=utf-8' }),
  'GET /overview': ({ world, query }) => {
    // A missing or unknown name falls back to the first person; in an empty world there is none,
    // and the person drops out of the JSON.
    const chosen = world.find(query.person ?? '') ?? world.people[0]
    return {
      clock: world.clock.state(),
      people: world.people.map((person) => ({ name: person.name, brief: briefOf(world, person) })),
      person: chosen && closeUp(world, chosen),
      mailbox: world.common.mailbox.slice(0, MOST_MAILS),
      offers: worldOffers(world),
      rules: rules.list(),
      requests: log.list().slice(-MOST_REQUESTS).map(row).reverse(),
    }
  },
  'GET /requests/:id': ({ params }) => log.list().find(({ id }) => String(id) === params.id),
})
