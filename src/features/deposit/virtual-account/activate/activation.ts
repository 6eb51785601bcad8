import type { FiatChannel, VirtualAccount } from '@/api'
import { corridorOptions, type CorridorOption } from '../corridor/corridors'

/** What the activation of a currency is about, at this moment. */
export type Activation = {
  /** The kinds of accounts, each with a tab. */
  corridors: CorridorOption[]
  index: number
  corridor: CorridorOption
  /** The person has an account of this kind. */
  activated: boolean
  /** What has just been approved, and waits for nothing but the last question. */
  approvedSchema: string | null
}

type Records = { channels: readonly FiatChannel[]; accounts: readonly VirtualAccount[]; currency: string }

/**
 * The tab in front is the one that the person chose, else the one whose endorsement has just been approved, else the
 * first without an account. None while the currency has no channel.
 */
export function activationOf({ channels, accounts, currency }: Records, chosenTab: number | null, endorsedSchema: string | null): Activation | null {
  const corridors = corridorOptions(channels, currency)
  const own = accounts.filter((account) => account.currency.toUpperCase() === currency).map(({ schema }) => schema)
  // The step may come back once the account is there.
  const approvedSchema = endorsedSchema !== null && own.includes(endorsedSchema) ? null : endorsedSchema
  const preselected = corridors.findIndex(({ schema }) => (approvedSchema === null ? !own.includes(schema) : schema === approvedSchema))
  const index = Math.max(0, Math.min(chosenTab ?? preselected, corridors.length - 1))
  const corridor = corridors[index]
  return corridor ? { corridors, index, corridor, activated: own.includes(corridor.schema), approvedSchema } : null
}
