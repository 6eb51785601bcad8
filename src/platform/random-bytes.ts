import { getRandomBytes } from 'expo-crypto'

/** From the secure source. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count)
