/** The ordinary way, in this order. */
const SPINE = ['intro', 'residency', 'address', 'occupation', 'pending', 'result'] as const
/** Forms for what the issuer finds missing. */
const QUEUE = ['name', 'dob', 'phone', 'national-id'] as const
/**
 * These are reached by a direct jump, so they have neither a next nor a previous step.
 */
const ASIDE = ['country-unsupported', 'hosted', 'agreements', 'terms'] as const

export type KycStep = (typeof SPINE | typeof QUEUE | typeof ASIDE)[number]

/**
 * Queue forms belong here too, which lets the back move treat them as opened on top of another
 * step.
 */
const OFF_SPINE: readonly KycStep[] = [...ASIDE, ...QUEUE]

const isIn = (steps: readonly KycStep[], value: unknown): value is KycStep => steps.includes(value as KycStep)
/**
 * Beyond either end the lookup gives undefined, hence null: 'intro' has nothing before it and
 * 'result' nothing after. The check for the spine must come first, because indexOf gives -1 for
 * other steps and adding 1 would lead to 'intro'.
 */
const neighbour = (step: KycStep, distance: 1 | -1): KycStep | null => (isIn(SPINE, step) ? (SPINE[SPINE.indexOf(step as never) + distance] ?? null) : null)

export const getFirstKycStep = (): KycStep => SPINE[0]
export const getNextKycStep = (step: KycStep): KycStep | null => neighbour(step, 1)
export const getPreviousKycStep = (step: KycStep): KycStep | null => neighbour(step, -1)

export const isKycStep = (value: unknown): value is KycStep => isIn(SPINE, value) || isIn(OFF_SPINE, value)
export const isKycQueueStep = (step: KycStep): boolean => isIn(QUEUE, step)
export const isOffSpineKycStep = (step: KycStep): boolean => isIn(OFF_SPINE, step)
