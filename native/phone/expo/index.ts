/*
 * Builds the global `expo` object from two sources: what the installed modules declare and what
 * `abilities` plays. The declarations decide which names exist, and the abilities decide what they
 * answer. Modules, their classes and their views are described this way, so the app finds the same
 * names as on a phone. A name without a played answer is still there, but calling it fails with
 * its full name.
 */
import type { ExpoModule } from '../../offers/expo-modules'
import { unanswered } from '../faults'
import { offerGlobal } from '../global-names'
import { offers } from '../host'
import { abilities, uuid } from './abilities'
import { EventEmitter, NativeModule, SharedObject, SharedRef } from './emitters'

type Functions = Record<string, (...args: unknown[]) => unknown>
type Offered = Pick<ExpoModule, 'functions' | 'async'>

/** All functions that phones offer, with the answers that are played here. */
function functionsOf(name: string, offered: Offered, own: Functions): Functions {
  // The failure waits for the call itself, so installing works even while answers are missing. For
  // an asynchronous function it becomes a rejected promise.
  const answer = (key: string): Functions[string] => own[key] ?? (() => unanswered(`${name}.${key}`))
  return {
    ...Object.fromEntries(offered.functions.map((key) => [key, answer(key)])),
    ...Object.fromEntries(offered.async.map((key) => [key, async (...args: unknown[]) => answer(key)(...args)])),
  }
}

type Class = new (...args: never[]) => SharedObject

/**
 * The default class is created anew on each call, so the methods added below do not leak from one
 * class into another.
 */
function classOf(name: string, offered: ExpoModule['classes'][string], Own: Class = class extends SharedObject {}): Class {
  for (const [key, work] of Object.entries(functionsOf(name, offered, {}))) if (!(key in Own.prototype)) Object.assign(Own.prototype, { [key]: work })
  for (const [key, work] of Object.entries(functionsOf(name, { functions: offered.statics, async: offered.staticAsync }, {})))
    if (!(key in Own)) Object.assign(Own, { [key]: work })
  return Own
}

function moduleOf(name: string, offered: ExpoModule): NativeModule {
  const own = (abilities[name] ?? {}) as Functions
  // Later sources win over earlier ones: functions over values, and classes over both. An offered
  // value without a played answer is present but `undefined`.
  return Object.assign(
    new NativeModule(),
    // What a build writes into the app's description is a constant that no source names.
    Object.fromEntries((name === 'ExponentConstants' ? Object.keys(own) : offered.values).map((key) => [key, own[key]])),
    functionsOf(name, offered, own),
    Object.fromEntries(Object.entries(offered.classes).map(([key, each]) => [key, classOf(`${name}.${key}`, each, own[key] as unknown as Class)])),
  )
}

function viewConfig(moduleName: string, viewName: string) {
  const views = offers.expoModules[moduleName]?.views ?? {}
  // Without a view of the given name, the module's first view is described.
  const view = views[viewName] ?? Object.values(views)[0]
  if (!view) return null
  // An event `onLoad` appears as an attribute and as `topOnLoad`, with `onLoad` as its
  // registration name.
  return {
    validAttributes: Object.fromEntries([...view.props, ...view.events].map((name) => [name, true])),
    directEventTypes: Object.fromEntries(view.events.map((name) => [`top${name[0]!.toUpperCase()}${name.slice(1)}`, { registrationName: name }])),
  }
}

export function installExpo(): void {
  // A second call leaves the first object in place, together with the listeners and state of its
  // modules.
  if ('expo' in globalThis) return
  offerGlobal('expo', {
    ...{ EventEmitter, SharedObject, SharedRef, NativeModule },
    modules: Object.fromEntries(Object.entries(offers.expoModules).map(([name, offered]) => [name, moduleOf(name, offered)])),
    expoModulesCoreVersion: { version: offers.versions.expoModules },
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    uuidv4: uuid,
    uuidv5: uuid,
    getViewConfig: viewConfig,
    installOnUIRuntime() {},
  })
}
