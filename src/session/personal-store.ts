import { create, type StoreApi, type UseBoundStore } from 'zustand'
import { onSessionEnd } from './session-end'

/** A store for what belongs to one person. It is as in the beginning once their session has ended. */
export function personalStore<T extends object>(name: string, initial: T): UseBoundStore<StoreApi<T>> {
  const store = create<T>()(() => initial)
  onSessionEnd(name, () => store.setState(initial, true))
  return store
}
