/*
 * Draws from the browser's cryptographic source, which throws for more than 65,536 bytes.
 */
import type * as phone from './random-bytes'

export const randomBytes: typeof phone.randomBytes = (count) => crypto.getRandomValues(new Uint8Array(count))
