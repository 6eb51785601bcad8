import { Refusal, type Area } from './area'
import type { Mail } from './areas/mailbox'
import { remember } from './as-it-was'
import { Chain } from './chain/chain'
import { Clock } from './clock'
import { idNamed } from './keys'
import { SEEDED_NAMES } from './people'
import { freshTokens } from './sessions'

/** Everything that is known about one person. Areas add their records by declaration. */
export interface Person {
  id: string
  /** Unique, and the root of the person's keys. Seeded people are known by it, others by their address too. */
  name: string
  /** The address held by the authentication service. */
  email?: string
}

/** Records that are nobody's own. Areas add theirs by declaration. */
export interface Common {
  counters: Record<string, number>
  scripts: Script[]
}

export type Step = { status: string; afterMs?: number; [field: string]: unknown }
export type Script = { kind: string; person?: string; id?: string; steps: Step[] }

export type Addresses = { api: string; rpc: string; control: string; web: string }

export const isCalled = ({ id, name, email }: Person, wanted: string) => [id, name, email, email?.split('@')[0]].includes(wanted.toLowerCase())

/** The one state behind all systems. */
export class World {
  people: Person[] = []
  common = {} as Common
  readonly clock = new Clock((act) => this.unlessItThrows(act))
  /** The one source of what people hold. */
  readonly chain = new Chain(this.clock)

  constructor(
    readonly areas: Area[],
    readonly addresses: Addresses,
    readonly onMail: (mail: Mail) => void = () => {},
  ) {}

  reset(seed: 'full' | 'empty' = 'full'): void {
    this.clock.reset()
    this.chain.reset()
    this.common = { counters: {}, scripts: [], tokens: freshTokens() } as unknown as Common
    this.people = []
    for (const area of this.areas) area.begin?.(this.common, this)
    if (seed === 'empty') return
    this.people = SEEDED_NAMES.map((name) => ({ id: idNamed(name), name }) as Person)
    for (const area of this.areas) for (const person of this.people) area.seed?.(person, person.name, this)
  }

  /** Somebody who was not there at the start. */
  newcomer(wish: string): Person {
    const taken = (name: string) => SEEDED_NAMES.includes(name) || this.common.counters[`person/${name}`]
    let name = wish
    for (let next = 2; taken(name); next++) name = `${wish}-${next}`
    this.common.counters[`person/${name}`] = 1
    const person = { id: idNamed(name), name } as Person
    this.people.push(person)
    for (const area of this.areas) area.seed?.(person, '', this)
    return person
  }

  remove(person: Person): void {
    this.people.splice(this.people.indexOf(person), 1)
    for (const area of this.areas) for (const other of this.people) area.forget?.(other, person, this)
  }

  /** By name, id or e-mail address. */
  find(wanted: string): Person | undefined {
    return this.people.find((person) => isCalled(person, wanted))
  }

  /** The same, and refuses if there is nobody. */
  person(wanted: string): Person {
    const person = this.find(wanted)
    if (!person) throw new Refusal(404, `There is nobody called ${wanted}.`)
    return person
  }

  now(): number {
    return this.clock.now()
  }

  /** The time as answers carry it; `ago` in milliseconds. */
  time(ago = 0): string {
    return new Date(this.now() - ago).toISOString()
  }

  later(ms: number, act: () => void): void {
    this.clock.later(ms, act)
  }

  /** "order-1", "order-2" … */
  nextId(kind: string): string {
    const count = (this.common.counters[kind] ?? 0) + 1
    this.common.counters[kind] = count
    return `${kind}-${count}`
  }

  /** The states that a test or a person at the controls has laid down for the next record of a kind. */
  takeScript(kind: string, person: Person, id?: string): Step[] | undefined {
    const { scripts } = this.common
    const at = scripts.findIndex((script) => script.kind === kind && (!script.person || script.person === person.id) && (!script.id || script.id === id))
    return at < 0 ? undefined : scripts.splice(at, 1)[0]?.steps
  }

  /** Lets a record go through its states: the usual ones, unless a script says otherwise. `afterMs` counts from the step before. */
  follow(kind: string, person: Person, usual: Step[], enter: (step: Step) => void, id?: string): void {
    const steps = this.takeScript(kind, person, id) ?? usual
    const go = (place: number) => {
      const step = steps[place]
      if (!step) return
      const arrive = () => {
        enter(step)
        go(place + 1)
      }
      if (step.afterMs) this.later(step.afterMs, arrive)
      else arrive()
    }
    go(0)
  }

  /** Puts the whole state back if the act throws; `expected` errors only pass through. */
  allOrNothing<T>(act: () => T, expected: (error: unknown) => boolean = () => false): T {
    const undo = remember(this.people, this.common, this.clock.records, this.chain.records)
    const accounts = this.chain.begin()
    try {
      return act()
    } catch (error) {
      if (!expected(error)) {
        undo()
        accounts.undo()
      }
      throw error
    } finally {
      accounts.end()
    }
  }

  private unlessItThrows(act: () => void): void {
    try {
      this.allOrNothing(act)
    } catch (error) {
      console.error('[sandbox] what was due failed:', error)
    }
  }
}
