import { isDeepStrictEqual } from 'node:util'
import type { Json } from './area'

/** Something to do at one press. */
export type Press = { label: string; call: string; body?: Json }

/** Something that is one way or another; the page marks how it is now. */
export type Setting = { label: string; call: string; choices: { label: string; body: Json; isNow: boolean }[] }

/** What the page of the controls offers. */
export type Offer = Press | Setting

const holds = (wish: Json, now: Json): boolean =>
  typeof wish === 'object' && wish !== null && typeof now === 'object' && now !== null
    ? Object.entries(wish).every(([name, value]) => holds(value, now[name]))
    : isDeepStrictEqual(wish ?? null, now ?? null)

/** `now` is the state in which the choices' fields are looked for. If several hold, the last one is the closest. */
export function setting(label: string, call: string, now: object, choices: Record<string, Json>): Setting {
  const list = Object.entries(choices).map(([label, body]) => ({ label, body, isNow: false }))
  const held = list.findLast(({ body }) => holds(body, now))
  if (held) held.isNow = true
  return { label, call, choices: list }
}
