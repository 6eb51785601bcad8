/** Milliseconds from the moment the success effect appears. */
export const COMPLETION_BURST_MS = 320
export const COMPLETION_DISPERSE_DELAY_MS = 280
export const COMPLETION_DISPERSE_MS = 720
export const COMPLETION_CALM_START_MS = 1000
export const COMPLETION_GLOW_EXPAND_MS = 400
