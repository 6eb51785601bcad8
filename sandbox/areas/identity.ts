/*
 * Holds what a person has told about themselves in a check and completes it from the account.
 * `setIssuer` calls `fillProfile` whenever it leaves a person approved.
 */
import type { Area } from '../area'
import type { Person, World } from '../world'

/** What a person has told either check about themselves. */
export type KycProfile = Partial<
  Record<
    | 'firstName'
    | 'lastName'
    | 'dateOfBirth'
    | 'nationality'
    | 'residenceCountry'
    | 'taxResidenceCountry'
    | 'country'
    | 'phone'
    | 'taxId'
    | 'address'
    | 'apartment'
    | 'city'
    | 'zipCode'
    | 'updatedAt',
    string
  >
>

declare module '../world' {
  interface Person {
    kycProfile?: KycProfile
  }
}

/** An approved check knows at least what the account says. */
export function fillProfile(person: Person, world: World, told: KycProfile = {}): void {
  const { firstName, lastName, dateOfBirth, nationality, country, taxResidenceCountry } = person.me
  const known = { firstName, lastName, dateOfBirth, nationality, country, residenceCountry: country, taxResidenceCountry }
  // Later spreads win: account data only fills gaps, earlier answers stay, and what is told now
  // replaces both.
  person.kycProfile = { ...known, ...person.kycProfile, ...told, updatedAt: world.time() }
}

export const identity: Area = {
  seed(person, name) {
    // Replaces the whole profile, so anything `fillProfile` added before this seed would be lost.
    person.kycProfile = name === 'ada' ? { phone: '+12025550123', address: '18 Harbour Street', city: 'Boston', zipCode: '02110' } : undefined
  },
  me: ({ kycProfile }) => ({ kycProfile }),
}
