/**
 * The house, from the top floor down. A file may import from its own floor and from those below.
 * Files of one floor may use each other as long as they form no circle, features through their doors.
 */
const FLOORS = [
  ['^app/'],
  ['^src/features/'],
  ['^src/(session|navigation)/'],
  ['^src/failures/'],
  ['^src/api/'],
  ['^src/wallet/'],
  ['^src/ui/(?!tokens/)'],
  ['^src/(icons|money|i18n)/'],
  ['^src/ui/tokens/'],
  ['^src/platform/'],
]

/**
 * Gives each floor below the first a rule against importing from the floors above it. Cutting off
 * the first floor shifts the index by one, so below + 1 is the number of floors above: for
 * src/features/ it is 1 and forbids app/, for session and navigation it is 2 and forbids app/ and
 * src/features/. The order of FLOORS thus decides everything here, and a new floor needs only its
 * right place in it. Test files may import upward.
 */
const nothingUpward = FLOORS.slice(1).map(([floor], below) => ({
  name: `no import upward from ${floor}`,
  severity: 'error',
  from: { path: floor, pathNot: '[.]test[.]' },
  to: { path: FLOORS.slice(0, below + 1).flat() },
}))

/** Rooms inside a feature that others may enter: the lower piece of two features that need each other. */
const INNER_DOORS =
  'auth/kit|cards/presence|deposit/address|movements/(?:fees|icons)|onboarding/birth-date|profile/(?:avatar|record)|recipients/(?:avatar|bank|card-entry)'
/**
 * The inner doors are paths below src/features/, joined as alternatives of one pattern.
 * src/features/cards/index.ts matches through the single folder name and
 * src/features/cards/presence/index.ts through the list, while the index of an unlisted folder
 * inside cards matches neither and is no door.
 */
const DOORS = `^src/features/(?:[^/]+|${INNER_DOORS})/index[.]tsx?$`

// In a target's pathNot, $1 stands for what the group in from.path caught, so the rule on indexes
// leaves a file in cards free within cards. With tsPreCompilationDeps, imports of types count too,
// and rules that let them pass must say so: a circle with one type-only link is allowed, and the
// sandbox may take types from the app, but not the other way round.
module.exports = {
  forbidden: [
    ...nothingUpward,
    { name: 'no circle', severity: 'error', from: { pathNot: 'node_modules' }, to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } } },
    {
      name: 'features meet through their indexes',
      severity: 'error',
      from: { path: '^src/features/([^/]+)/', pathNot: '^src/features/gallery/' },
      to: { path: '^src/features/([^/]+)/', pathNot: ['^src/features/$1/', DOORS] },
    },
    { name: 'recipients know nothing of sending', severity: 'error', from: { path: '^src/features/recipients/' }, to: { path: '^src/features/send/' } },
    {
      name: 'routes see the doors of a feature and its screens',
      severity: 'error',
      from: { path: '^app/' },
      to: { path: '^src/features/', pathNot: [DOORS, '^src/features/[^/]+/screens[.]ts$'] },
    },
    {
      name: 'the gallery shows single pieces, by any index',
      severity: 'error',
      from: { path: '^src/features/gallery/' },
      to: { path: '^src/features/(?!gallery/)', pathNot: '/(index|screens)[.]tsx?$' },
    },
    {
      name: 'the two identity checks have namesakes, and use nothing of each other',
      severity: 'error',
      from: { path: '^src/features/kyc/(issuer|due)/' },
      to: { path: '^src/features/kyc/(issuer|due)/', pathNot: '^src/features/kyc/$1/' },
    },
    {
      name: 'only tests use what is made for tests',
      severity: 'error',
      from: { path: '^(app|src)/', pathNot: '[.]test[.]|^src/testing/|/fake-[^/]+$' },
      to: { path: '^src/testing/|^src/.*/fake-[^/]+$' },
    },
    { name: 'the app and the sandbox share no code', severity: 'error', from: { path: '^(app|src)/', pathNot: '[.]test[.]|^src/testing/' }, to: { path: '^sandbox/' } },
    { name: 'the sandbox shares no code with the app', severity: 'error', from: { path: '^sandbox/' }, to: { path: '^(app|src)/', dependencyTypesNot: ['type-only'] } },
    {
      name: 'the app knows nothing of the native side that is played for its bundles',
      severity: 'error',
      from: { path: '^(app|src|sandbox)/' },
      to: { path: '^native/' },
    },
    {
      name: 'the played phone stays in the browser',
      severity: 'error',
      from: { path: '^(app|src)/', pathNot: '[.]web[.]tsx?$|[.]test[.]' },
      to: { path: 'src/platform/device[.]web[.]ts$' },
    },
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: ['assets/'] },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.web.ts', '.web.tsx', '.js', '.cjs', '.mjs', '.json'] },
  },
}
