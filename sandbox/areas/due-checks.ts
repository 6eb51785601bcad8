import { Refusal, type Area } from '../area'
import type { Person } from '../world'

export type Endorsement = { approved: boolean; status: string; submissionId?: string }

declare module '../world' {
  interface Person {
    due: { status: string }
    /** Those that were asked for, by their code. */
    endorsements: Record<string, Endorsement>
  }
}

export function needDueCheck({ due }: Person): void {
  if (due.status !== 'approved') throw new Refusal(403, 'Your identity has to be checked first.')
}

export function needEndorsements({ endorsements }: Person, codes: string[]): void {
  const states = codes.map((code) => ({ code, approved: false, ...endorsements[code] }))
  if (states.some(({ approved }) => !approved)) throw new Refusal(403, 'This account needs one more approval first.', { endorsements: states })
}

const APPROVED = ['ada', 'nikos', 'due-approved', 'due-requests', 'due-review']

export const dueChecks: Area = {
  seed(person, name) {
    person.due = { status: APPROVED.includes(name) ? 'approved' : name.startsWith('due-') ? name.slice(4) : 'not_started' }
    person.endorsements = {}
  },
  me: ({ due }) => ({ kycStatus: due.status }),
  facets: {
    due: { read: ({ due }) => due, write: ({ due }, value) => void Object.assign(due, typeof value === 'string' ? { status: value } : value) },
  },
}
