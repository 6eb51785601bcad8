import { fault } from '../faults'
import { host } from '../host'

type Remote = (...args: unknown[]) => unknown

/** What the worklet library puts into each engine, to make its values there. */
export type Thread = typeof globalThis & {
  __valueUnpacker: (object: object, kind: string) => unknown
  __remoteFunctionUnpacker: (name: string) => object
  __customSerializableUnpacker: (data: unknown, type: number) => unknown
  __customSerializationRegistry?: object[]
  __shareableHostUnpacker: (initial: unknown, decorate: unknown) => unknown
  __shareableGuestUnpacker: (host: number, packed: object, decorate: unknown) => unknown
  __synchronizableUnpacker?: (packed: object) => unknown
  __callMicrotasks?: () => void
}

export const appThread = globalThis as Thread
/** Where animations, drags and the camera's frames run. */
export const interfaceThread = host.interfaceEngine() as Thread

export function onInterface(work: Remote): void {
  try {
    work()
    interfaceThread.__callMicrotasks?.()
  } catch (error) {
    const { message, stack } = error as Error
    fault({ message: `On the interface thread: ${message}`, stack })
  }
}
