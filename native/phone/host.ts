import type { Offers } from '../offers'

export type Request = { url: string; method: string; headers: [string, string][]; body?: string | Uint8Array }
export type Answer =
  { error: string } | { error?: undefined; status: number; statusText: string; url: string; headers: [string, string][]; text: string; base64: string; bytes: Uint8Array }

/** A page within the app: it hears the app's messages. */
export type WebPage = { hear: (message: string) => void }

/** What the machine gives to the phone that is played on it. */
export type Host = {
  now: () => number
  later: (work: () => void, ms: number) => number
  forget: (id: number) => void
  random: (length: number) => Uint8Array
  digest: (algorithm: string, content: Uint8Array) => Uint8Array
  send: (request: Request, done: (answer: Answer) => void) => void
  /** No scenario may leave an error behind. */
  log: (level: 'log' | 'warning' | 'error', text: string) => void
  /** A second engine, for the thread that animates. */
  interfaceEngine: () => typeof globalThis
  /** `end` tells how the load has ended. */
  openPage: (address: string, say: (message: string) => void, end: (problem?: string) => void) => WebPage
  /** Both as JSON: whatever the app gets must be made in its own engine. */
  offers: string
  kept: string
}

/** What outlives the app on the device, by key and by address. */
export type Kept = { secure: [string, string][]; files: [string, string][] }

export const { playedOn: host } = globalThis as unknown as { playedOn: Host }
Reflect.deleteProperty(globalThis, 'playedOn')

export const offers = JSON.parse(host.offers) as Offers
export const kept = JSON.parse(host.kept) as Kept
export const isAndroid = offers.system === 'android'
