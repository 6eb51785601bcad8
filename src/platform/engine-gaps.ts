import { Buffer } from 'buffer'
import { getRandomValues, randomUUID } from 'expo-crypto'

// The libraries for keys and signatures take a browser's globals for granted, from the moment they load.
const engine = globalThis as unknown as { crypto?: Partial<Crypto> }
engine.crypto ??= {}
engine.crypto.getRandomValues ??= getRandomValues as Crypto['getRandomValues']
engine.crypto.randomUUID ??= randomUUID as Crypto['randomUUID']

globalThis.btoa ??= (text) => Buffer.from(text, 'latin1').toString('base64')
globalThis.atob ??= (text) => Buffer.from(text, 'base64').toString('latin1')
