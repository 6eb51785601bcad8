/*
 * Carries values between the app's engine and the interface thread's. Packing returns an empty
 * token and files a maker for it; unpack finds the maker and has it build the value for the thread
 * that asks. Containers hold tokens in turn, so a nested value is built from the outside in, and
 * only on arrival. Worklets, handles and shareables need the unpackers that the library has put
 * into the target thread.
 */
import { interfaceThread, appThread, type Thread } from './threads'

/** A value on its way between the engines: each makes its own from it. */
export type Packed = { __serializableRef: true }
type Make = (thread: Thread) => unknown

/**
 * The keys are weak, so a token that nobody holds any more takes its maker with it. Being in this
 * map is what makes a value packed; the mark on the token is not looked at.
 */
const makers = new WeakMap<object, Make>()

const pack = (make: Make): Packed => {
  const packed: Packed = { __serializableRef: true }
  makers.set(packed, make)
  return packed
}

export function unpack(packed: unknown, thread: Thread): unknown {
  // Undefined passes so that an argument left out needs no token. Everything else must be packed:
  // a bare 5 throws, while the token from createSerializableNumber(5) gives 5.
  if (packed === undefined) return undefined
  const make = packed !== null && (typeof packed === 'object' || typeof packed === 'function') ? makers.get(packed) : undefined
  if (!make) throw new Error(`[Worklets] Value must be a Serializable: ${String(packed)}`)
  return make(thread)
}

/** Some must stay the same object, however often they arrive. */
function once(isKept: boolean, make: Make): Make {
  if (!isKept) return make
  const made = new Map<Thread, unknown>()
  return (thread) => {
    // Asks `has` and not the value itself, so that a maker that gives undefined also runs just
    // once for a thread.
    if (!made.has(thread)) made.set(thread, make(thread))
    return made.get(thread)
  }
}

const plain = (value: unknown) => pack(() => value)
const empty = () => plain(undefined)

type Parts = [string, unknown][]

function objectOf(parts: Parts, thread: Thread): object {
  // Made with the thread's own Object, so that the result has the prototype that code in that
  // engine expects.
  const object = new thread.Object() as Record<string, unknown>
  for (const [key, value] of parts) object[key] = unpack(value, thread)
  return object
}

const packers = {
  createSerializableString: plain,
  createSerializableNumber: plain,
  createSerializableBoolean: plain,
  createSerializableBigInt: plain,
  createSerializableUndefined: empty,
  createSerializableNull: () => plain(null),
  createSerializableImport: empty,
  createSerializableHostObject: plain,
  createSerializableObject(object: object, isKept = false) {
    // The entries are read when packing, so a later change to the object does not reach the
    // copies.
    const parts = Object.entries(object)
    return pack(once(isKept, (thread) => objectOf(parts, thread)))
  },
  createSerializableTurboModuleLike: (_props: object, prototype: object) => pack(() => Object.setPrototypeOf({}, prototype)),
  createSerializableArray(array: unknown[], isKept = false) {
    const parts = [...array]
    return pack(once(isKept, (thread) => thread.Array.from(parts, (part) => unpack(part, thread))))
  },
  // Copied once, at packing: later writes by the sender stay with the sender, but all who unpack
  // this token share the one copy.
  createSerializableArrayBuffer: (buffer: ArrayBuffer) => plain(buffer.slice(0)),
  // Unlike the buffer above, nothing is copied here: each view lies over the buffer that was
  // given, so a write through one shows in the others.
  createSerializableArrayBufferView: (name: 'Uint8Array', buffer: ArrayBuffer, offset: number, length: number) =>
    pack((thread) => new thread[name](buffer, offset, length)),
  createSerializableMap: (keys: unknown[], values: unknown[]) =>
    pack((thread) => new thread.Map(keys.map((key, at) => [unpack(key, thread), unpack(values[at], thread)]))),
  createSerializableSet: (values: unknown[]) => pack((thread) => new thread.Set(values.map((value) => unpack(value, thread)))),
  createSerializableRegExp: (pattern: string, flags: string) => pack((thread) => new thread.RegExp(pattern, flags)),
  createSerializableError: (name: string, message: string, stack: string) => pack((thread) => Object.assign(new thread.Error(message), { name, stack })),
  /** The thread that needs the value first is the one that holds it. */
  createSerializableInitializer(object: object) {
    const parts = Object.entries(object)
    let holder: { thread: Thread; value: unknown } | undefined
    return pack((thread) => {
      // If the app unpacks first, it gets the same value each time from then on, while the
      // interface thread gets a new one at every unpacking.
      if (holder?.thread === thread) return holder.value
      const value = thread.__valueUnpacker(objectOf(parts, thread), 'Handle')
      holder ??= { thread, value }
      return value
    })
  },
  createSerializableNonWorkletFunction(work: unknown, name: string) {
    const packed = pack((thread) => {
      if (thread === appThread) return work
      const guard = thread.__remoteFunctionUnpacker(name)
      // Files the guard under the maker of the original. When a worklet hands the guard back to
      // the app, unpack finds that maker and returns `work` itself.
      makers.set(guard, makers.get(packed)!)
      return guard
    })
    return packed
  },
  createSerializableWorklet(object: object, isKept = false) {
    const parts = Object.entries(object)
    return pack(once(isKept, (thread) => thread.__valueUnpacker(objectOf(parts, thread), 'Worklet')))
  },
  createCustomSerializable: (data: unknown, type: number) => pack((thread) => thread.__customSerializableUnpacker(unpack(data, thread), type)),
  registerCustomSerializable(determine: unknown, packWith: unknown, unpackWith: unknown, typeId: number) {
    for (const thread of [appThread, interfaceThread]) {
      // Each thread gets functions of its own, unpacked for it; a thread without a registry is
      // passed over.
      thread.__customSerializationRegistry?.push({ determine: unpack(determine, thread), pack: unpack(packWith, thread), unpack: unpack(unpackWith, thread), typeId })
    }
  },
  /** Lives on the interface thread; the app holds a guest of it. */
  createShareable(hostId: number, initial: unknown, isAtOnce: boolean, decorateHost: unknown, decorateGuest: unknown) {
    const hosted = once(true, (thread) => thread.__shareableHostUnpacker(unpack(initial, thread), unpack(decorateHost, thread)))
    // The interface thread gets the one host each time. The app gets a new guest at each
    // unpacking, tied to the host by its id and this token.
    const packed = pack((thread) => (thread === interfaceThread ? hosted(thread) : thread.__shareableGuestUnpacker(hostId, packed, unpack(decorateGuest, thread))))
    if (isAtOnce) hosted(interfaceThread)
    return packed
  },
}

const synchronized = new WeakMap<object, unknown>()
const readSynchronized = (packed: object) => unpack(synchronized.get(packed), appThread)

const synchronizables = {
  createSynchronizable(value: unknown) {
    // A thread without the unpacker gets the token itself. The value is kept apart in
    // `synchronized`, so a token sent long ago still reads what was set last.
    const packed: Packed = pack((thread) => thread.__synchronizableUnpacker?.(packed) ?? packed)
    synchronized.set(packed, value)
    return packed
  },
  synchronizableGetDirty: readSynchronized,
  synchronizableGetBlocking: readSynchronized,
  synchronizableSetBlocking: (packed: object, value: unknown) => void synchronized.set(packed, value),
  synchronizableLock() {},
  synchronizableUnlock() {},
}

type Worklet = { __workletHash?: unknown; __init?: unknown }

/** The interface thread's own way to pack a value: what that holds is packed already. */
function createSerializableLEGACY(value: unknown): unknown {
  if (value === null || (typeof value !== 'object' && typeof value !== 'function')) return plain(value)
  // The order counts. A token is returned as it is, or it would be packed as an ordinary object.
  // Worklets are looked for before functions are refused, since a worklet can itself be a
  // function.
  if (makers.has(value)) return value
  const { __workletHash: hash, __init: init } = value as Worklet
  if (hash !== undefined) return packers.createSerializableWorklet(value)
  if (init !== undefined) return packers.createSerializableInitializer(value)
  if (typeof value === 'function') throw new Error('[Worklets] Only worklets can leave the interface thread.')
  return Array.isArray(value) ? packers.createSerializableArray(value) : packers.createSerializableObject(value)
}

export const packing = { ...packers, ...synchronizables, createSerializableLEGACY }
