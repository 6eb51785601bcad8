import { EventEmitter } from 'node:events'
import type { System } from './request-log'
import { isCalled, type Person } from './world'

type Rule = {
  id: string
  system?: System
  method?: string
  /** As the request log writes it, or with the system's base before it; "*" stands for anything. */
  path: string
  person?: string
  skip?: number
  /** How many calls it is for: 1, or 0 for all. */
  times?: number
  delayMs?: number
  /** The call waits until the rule is deleted. */
  held?: boolean
  status?: number
  body?: unknown
  text?: string
  drop?: boolean
  hang?: boolean
  /** Does the call first, and then loses its answer. */
  carryOut?: boolean
}

type Asked = { system: string; method: string; path: string; fullPath: string; person?: Person; personHint?: string }

const fits = (pattern: string, path: string) =>
  new RegExp(
    `^${pattern
      .split('*')
      .map((text) => text.replace(/[.+?^${}()|[\]\\]/g, '\\$&'))
      .join('.*')}$`,
  ).test(path)

/** What stands in front of every call of every system. */
export class Rules {
  private rules: Rule[] = []
  private delays: Record<string, number> = {}
  private count = 0
  private readonly deleted = new EventEmitter()

  add(rule: Omit<Rule, 'id'>): Rule {
    const added = { ...rule, id: `rule-${++this.count}` }
    this.rules.push(added)
    return added
  }

  list = () => this.rules

  remove(id: string): boolean {
    const before = this.rules.length
    this.rules = this.rules.filter((rule) => rule.id !== id)
    return this.deleted.emit(id) || this.rules.length < before
  }

  /** A rule that is used up can be deleted as long as it holds a call. */
  untilDeleted = ({ id }: Rule) => new Promise((goOn) => this.deleted.once(id, goOn))

  standingDelays = () => this.delays

  setDelays(delays: Record<string, number>): void {
    this.delays = delays
  }

  clear(): void {
    this.rules = []
    this.delays = {}
    this.deleted.eventNames().forEach((id) => this.deleted.emit(id))
  }

  delayFor({ path, fullPath }: Asked): number {
    return Object.entries(this.delays).find(([pattern]) => fits(pattern, path) || fits(pattern, fullPath))?.[1] ?? 0
  }

  /** The first rule that fits; it is used up by that. */
  take({ system, method, path, fullPath, person, personHint }: Asked): Rule | undefined {
    for (const rule of this.rules) {
      if (rule.system && rule.system !== system) continue
      if (rule.method && rule.method.toUpperCase() !== method) continue
      if (!fits(rule.path, path) && !fits(rule.path, fullPath)) continue
      if (rule.person && !(person && isCalled(person, rule.person)) && personHint?.split('@')[0] !== rule.person.split('@')[0]) continue
      if (rule.skip) {
        rule.skip--
        continue
      }
      if (rule.times !== 0) {
        rule.times = (rule.times ?? 1) - 1
        if (!rule.times) this.remove(rule.id)
      }
      return rule
    }
    return undefined
  }
}
