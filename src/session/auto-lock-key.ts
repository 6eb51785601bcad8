/** How long nobody touches the app until it locks, in milliseconds. */
export const AUTO_LOCK_MS = { '1min': 60000, '5min': 300000, '10min': 600000, '30min': 1800000 } as const

export type AutoLockKey = keyof typeof AUTO_LOCK_MS
