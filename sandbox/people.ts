const ISSUER = ['new', 'applied', 'review', 'terms', 'information', 'refused', 'final', 'unavailable', 'approved']
const DUE = ['not_started', 'pending', 'approved', 'rejected', 'resubmission_required', 'sharing_not_possible', 'requests', 'review']

/** What they open the app with, on a phone that knows them. */
export const PASSCODE = '123456'

/** They sign in as {name}@ulvera.example. What each of them has is told by the areas' seeds. */
export const SEEDED_NAMES: readonly string[] = [
  ...['ada', 'nikos', 'mila', 'theo', 'iris', 'pia', 'gus', 'hana', 'bob', 'otto', 'noa'],
  ...ISSUER.map((preset) => `issuer-${preset}`),
  ...DUE.map((state) => `due-${state}`),
  ...['partner', 'partner-new', 'partner-locked', 'partner-older', 'operator', 'both'],
]
