/**
 * The phone that the browser plays. Every ability keeps a record here; scenarios set its fields
 * through `window.device`, people through the panel beside the app, which draws each field by its kind.
 */
type Played = Record<string, unknown>
type Choices<T> = { [K in keyof T]?: readonly T[K][] }

const MEMORY = 'device'
const listeners = new Set<() => void>()
const device: Record<string, Played> = {}
const choices: Record<string, Choices<Played>> = {}

function remembered(): Record<string, Played> {
  try {
    return JSON.parse(localStorage.getItem(MEMORY) ?? '{}') as Record<string, Played>
  } catch {
    return {}
  }
}

const isSetting = (value: unknown) => value === null || ['boolean', 'number', 'string'].includes(typeof value)

/** Abilities join as their modules load, so what those still to come have kept stays. */
function remember() {
  const settings = Object.entries(device).map(([name, record]) => [name, Object.fromEntries(Object.entries(record).filter(([, value]) => isSetting(value)))])
  try {
    localStorage.setItem(MEMORY, JSON.stringify({ ...remembered(), ...Object.fromEntries(settings) }))
  } catch {
    // A page without storage plays its phone until the next reload.
  }
}

/** `options` names the values that a field can take, where these are few. Settings survive a reload; logs and functions begin anew. */
export function played<T extends object>(name: string, initial: T, options: Choices<T> = {}): T {
  const before = typeof localStorage === 'undefined' ? {} : (remembered()[name] ?? {})
  const record = new Proxy({ ...initial, ...before } as Played, {
    set(target, field: string, value) {
      target[field] = value
      if (isSetting(value)) remember()
      listeners.forEach((listener) => listener())
      return true
    },
  })
  device[name] = record
  choices[name] = options as Choices<Played>
  return record as T
}

export function onPlayedChange(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

if (typeof window !== 'undefined') {
  Object.defineProperty(device, 'choices', { value: choices, enumerable: false })
  Object.assign(window, { device })
}
