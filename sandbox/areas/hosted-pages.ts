import { Answer, Refusal, type Area, type Call, type OpenCall } from '../area'
import type { Person } from '../world'
import { escaped } from './outside-pages'

type Visit = { person: string; isOver: boolean; given: Record<string, string> }

declare module '../world' {
  interface Common {
    /** The pages that the providers have opened for people, by the last part of their address. */
    visits: Record<string, Visit>
  }
}

export const hostedPages: Area = {
  begin(common) {
    common.visits = {}
  },
}

/** A fresh address of a provider's page. It serves one visit of whoever asked for it; `given` is what the page shall know. */
export function linkTo(page: string, { world, person, origin }: Call, given: Record<string, string> = {}): { url: string } {
  const id = world.nextId('visit')
  world.common.visits[id] = { person: person.id, isOver: false, given }
  return { url: `${origin}/hosted/${page}/${id}` }
}

/** Whom the page was made for, and what it was given. */
export function visitOf({ world, params }: OpenCall): { person: Person; given: Visit['given'] } {
  const visit = Object.hasOwn(world.common.visits, params.visit!) ? world.common.visits[params.visit!] : undefined
  const person = world.people.find(({ id }) => id === visit?.person)
  if (!visit || !person) throw new Refusal(404, 'This page is no longer there.')
  return { person, given: visit.given }
}

type HostedPage = {
  title: string
  text: string
  /** What the page's buttons do, by their labels; the first one stands out. */
  buttons: Record<string, string>
  /** Runs when the page opens. `post(message)` posts to its own window, `tell(what)` calls `POST …/{visit}/{what}` and gives whether that went well. */
  script?: string
  /** More rules for its look. */
  css?: string
}

/** A text that a page's script may hold. */
export const inScript = (value: unknown): string => JSON.stringify(value).replaceAll('<', '\\u003c')

const LOOK = `
  :root { color-scheme: light dark; font: 16px/1.5 system-ui, sans-serif }
  body { box-sizing: border-box; min-height: 100vh; margin: 0; padding: 24px 20px; display: flex; flex-direction: column; gap: 24px }
  main { flex: 1 }
  h1 { margin: 0 0 8px; font-size: 24px; line-height: 1.25 }
  p { margin: 0 0 12px }
  footer { display: flex; flex-wrap: wrap; gap: 8px }
  button { flex: 1 1 40%; min-height: 44px; padding: 8px 12px; border: 0; border-radius: 12px; font: inherit; font-size: 14px; color: inherit; background: #8883; cursor: pointer }
  button:first-child { flex-basis: 100%; font-weight: 600; color: #fff; background: #2f6fed }
  button:active { opacity: 0.6 }`

/** The frame of all providers' pages. Whoever comes a second time finds only that the visit is over. */
export function hostedPage(call: OpenCall, { title, text, buttons, script = '', css = '' }: HostedPage): Answer {
  const visit = call.world.common.visits[call.params.visit!]!
  if (visit.isOver) return hostedText('This link has been used', 'Close the page and open it again.')
  visit.isOver = true
  const row = Object.entries(buttons).map(([label, act]) => `<button onclick="${escaped(act)}">${escaped(label)}</button>`)
  return Answer.page(`${head(title, css)}<main><h1>${escaped(title)}</h1><p>${escaped(text)}</p></main>
<footer>${row.join('')}</footer>
<script>
  const post = (message) => window.postMessage(message, '*')
  const tell = (what) => fetch(location.pathname + '/' + what, { method: 'POST' }).then(({ ok }) => ok, () => false)
  ${script}
</script></body></html>`)
}

const head = (title: string, css = '') =>
  `<!doctype html><html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escaped(title)}</title><style>${LOOK}${css}</style></head><body>`

const hostedText = (title: string, text: string) => Answer.page(`${head(title)}<main><h1>${escaped(title)}</h1><p>${escaped(text)}</p></main></body></html>`)
