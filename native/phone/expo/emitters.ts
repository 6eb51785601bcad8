/*
 * Gives Expo's modules and shared objects their listeners, kept per instance and by event name.
 * The first listener of an event starts the observing and removing the last one stops it, where a
 * class defines those hooks. Calls to listeners go through `enter`, so one that throws does not
 * keep the next from being called.
 */
import { enter } from '../faults'

type Listener = (...args: unknown[]) => void

/** The classes on which Expo's native modules and objects are built. */
export class EventEmitter {
  #listeners = new Map<string, Listener[]>()
  /**
   * `declare` creates no field, which would otherwise hide a method of this name on a subclass's
   * prototype with `undefined`.
   */
  declare startObserving?: (name: string) => void
  declare stopObserving?: (name: string) => void

  /** Libraries wrap a module to listen to it, and get the module itself. */
  constructor(module?: unknown) {
    // An object returned from a constructor takes the place of the new one, so `new
    // EventEmitter(module) === module`.
    if (module instanceof EventEmitter) return module
  }

  addListener(name: string, listener: Listener) {
    const all = this.#listeners.get(name) ?? []
    // A new array is stored instead of changing the old one, so an `emit` under way finishes with
    // the listeners it began with.
    this.#listeners.set(name, [...all, listener])
    if (!all.length) this.startObserving?.(name)
    return { remove: () => this.removeListener(name, listener) }
  }
  removeListener(name: string, listener: Listener) {
    const all = this.#listeners.get(name) ?? []
    // A function that was added twice goes entirely with one removal.
    const left = all.filter((one) => one !== listener)
    this.#listeners.set(name, left)
    if (all.length && !left.length) this.stopObserving?.(name)
  }
  removeAllListeners(name: string) {
    this.#listeners.delete(name)
  }
  emit(name: string, ...args: unknown[]) {
    for (const listener of this.#listeners.get(name) ?? []) enter(() => listener.apply(this, args))
  }
  listenerCount(name: string) {
    return this.#listeners.get(name)?.length ?? 0
  }
}

export class SharedObject extends EventEmitter {
  release() {}
}
export class SharedRef extends SharedObject {}
export class NativeModule extends EventEmitter {}
