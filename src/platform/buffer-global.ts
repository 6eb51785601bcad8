import { Buffer } from 'buffer'

// The chain's libraries take Node's buffer for granted.
Object.assign(globalThis, { Buffer: (globalThis as { Buffer?: typeof Buffer }).Buffer ?? Buffer })
