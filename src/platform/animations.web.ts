import { played } from './device.web'

/** Scenarios that are about something else neither wait for them nor pay for them. */
export const animations = played('animations', { skip: false })
