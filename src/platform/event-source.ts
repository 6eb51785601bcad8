/**
 * Keeps a set of listeners for each event name, so one that is added twice is called once. Adding
 * and removing put a new set in place of the old one, so a listener that removes itself during an
 * event does not disturb the round under way.
 */
type Listener = (...values: never[]) => void

/** Listeners by the event's name, in the manner of the services' own libraries. */
export function eventSource<Listeners extends { [E in keyof Listeners]: Listener }>() {
  const listeners = new Map<keyof Listeners, Set<Listener>>()
  return {
    on<E extends keyof Listeners>(event: E, listener: Listeners[E]): void {
      listeners.set(event, new Set(listeners.get(event)).add(listener))
    },
    off<E extends keyof Listeners>(event: E, listener: Listeners[E]): void {
      const others = new Set(listeners.get(event))
      others.delete(listener)
      listeners.set(event, others)
    },
    emit<E extends keyof Listeners>(event: E, ...values: Parameters<Listeners[E]>): void {
      listeners.get(event)?.forEach((listener) => listener(...(values as never[])))
    },
  }
}
