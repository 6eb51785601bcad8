/*
 * Puts the globals of the Nitro library into the engine and builds its hybrid objects from the
 * declarations in `offers`. `createHybridObject` gives a proxy that makes a declared member when
 * it is first read. What the member gives follows from its declared type, which may lead to
 * another hybrid object. Each object is noted in `made`, by which `isHybridObject` later knows it
 * again.
 */
import { cameraAnswers } from './camera'
import { unanswered } from './faults'
import type { HybridObject } from '../offers/hybrid-objects'
import { offers } from './host'

const specifications = offers.hybridObjects
const made = new WeakSet<object>()
/** The library looks for a prototype that all of them share. */
const root = Object.create(Object.prototype) as object

/**
 * Parents are merged first, so a type's own member wins over an inherited one of the same name.
 * The recursion brings in the parents of parents.
 */
const membersOf = (name: string): HybridObject['members'] => Object.assign({}, ...(specifications[name]?.parents ?? []).map(membersOf), specifications[name]?.members)

/** An object for each type that is one; anything else has to be played. */
function valueOf(type: string, name: string): unknown {
  // Wrappers come off from the outside in: if `Foo` is declared, `Promise<Foo[]>` gives a promise
  // of a list with one `Foo` in it.
  const promised = /^Promise<(.*)>$/.exec(type)?.[1]
  if (promised) return Promise.resolve(valueOf(promised, name))
  if (/\| undefined$/.test(type)) return valueOf(type.slice(0, -' | undefined'.length), name)
  if (type === 'void') return undefined
  if (type === 'ListenerSubscription') return { remove() {} }
  const listed = /^(\w+)\[\]$/.exec(type)?.[1]
  if (listed && specifications[listed]) return [hybridObject(listed)]
  return specifications[type] ? hybridObject(type) : unanswered(name)
}

function hybridObject(name: string): object {
  const members = membersOf(name)
  const own = { name, __type: name, toString: () => `[HybridObject ${name}]`, equals: () => false, dispose() {}, ...cameraAnswers[name] }
  const object = new Proxy(Object.assign(Object.create(root) as Record<string, unknown>, own), {
    get(target, key) {
      // Whatever the declaration does not know, no phone has.
      if (typeof key !== 'string' || key in target || !members[key]) return Reflect.get(target, key)
      const { isMethod, type } = members[key]
      // Storing the result on the target makes the next read end at `key in target`, so a property
      // keeps its identity. A method is stored as well, but builds its answer anew at each call.
      return (target[key] = isMethod ? () => valueOf(type, `${name}.${key}`) : valueOf(type, `${name}.${key}`))
    },
  })
  made.add(object)
  return object
}

export function installHybridObjects(): void {
  Object.assign(globalThis, {
    __nitroJsiCache: {},
    __nitroDispatcher: {},
    NitroModulesProxy: {
      version: offers.versions.hybridObjects,
      buildType: 'release',
      name: 'NitroModulesProxy',
      createHybridObject: hybridObject,
      hasHybridObject: () => true,
      isHybridObject: (one: object) => made.has(one),
      hasNativeState: (one: object) => made.has(one),
      getAllHybridObjectNames: () => [],
      // It says yes to every name that it is asked for.
      box: (unboxed: unknown) => new Proxy({ unbox: () => unboxed }, { has: () => true }),
      updateMemorySize: (one: object) => one,
      createNativeArrayBuffer: (length: number) => new ArrayBuffer(length),
    },
  })
}
