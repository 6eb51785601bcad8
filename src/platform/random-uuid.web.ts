/*
 * Takes a random UUID from the browser's crypto, which offers it in secure contexts only.
 */
import type * as phone from './random-uuid'

export const randomUuid: typeof phone.randomUuid = () => crypto.randomUUID()
