/*
 * Gives both engines the module through which the worklet library hands over work. Work arrives
 * packed and is unpacked for the engine that runs it: at once in runSync, or from a timer through
 * onInterface, while scheduleOnRN and handlePromise lead back to the app. The unpackers must be
 * loaded before a worklet can be unpacked.
 */
import { fault } from '../faults'
import { host, offers } from '../host'
import { later } from '../timers'
import { packing, unpack } from './packed'
import { appThread, interfaceThread, onInterface } from './threads'

type Work = (...args: unknown[]) => unknown

/** What comes back has been packed by the worklet itself. */
function runSync(worklet: unknown): unknown {
  // Called directly and not through onInterface, so an error reaches the caller instead of
  // becoming a fault.
  const answer = (unpack(worklet, interfaceThread) as Work)()
  interfaceThread.__callMicrotasks?.()
  return unpack(answer, appThread)
}
const runSoon = (worklet: unknown) => void host.later(() => onInterface(unpack(worklet, interfaceThread) as Work), 0)

/** All of them run on the one interface thread here. */
const runtimes = {
  createWorkletRuntime: (name: string) => ({ name, runtimeId: 2 }),
  runOnUISync: runSync,
  runOnRuntimeSync: (_runtime: object, worklet: unknown) => runSync(worklet),
  runOnRuntimeSyncWithId: (_id: number, worklet: unknown) => runSync(worklet),
  scheduleOnRuntime: (_runtime: object, worklet: unknown) => runSoon(worklet),
  scheduleOnRuntimeWithId: (_id: number, worklet: unknown) => runSoon(worklet),
  // The list is unpacked once, but each worklet has its own onInterface, so one that throws does
  // not stop the rest.
  scheduleOnUI: (worklets: unknown) => void host.later(() => (unpack(worklets, interfaceThread) as Work[]).forEach(onInterface), 0),
  scheduleOnRN: (work: unknown, args: unknown) => void later(0, () => (unpack(work, appThread) as Work)(...((unpack(args, appThread) as unknown[]) ?? []))),
  handlePromise: (done: unknown, value: unknown) => void later(0, () => (unpack(done, appThread) as Work)(unpack(value, appThread))),
  reportFatalErrorOnJS: (message: string, stack: string) => fault({ message: `On the interface thread: ${message}`, stack }),
  getUIRuntimeHolder: () => ({}),
  getUISchedulerHolder: () => ({}),
  getStaticFeatureFlag: () => false,
  setDynamicFeatureFlag() {},
  /** Each comes as its code, its place and its map. */
  loadUnpackers(...parts: string[]) {
    // Only the code of each three is used: of six parts, those at 0 and 3. The brackets make it an
    // expression that yields a function, and the line break keeps a comment at the code's end from
    // swallowing the closing bracket.
    for (let at = 0; at < parts.length; at += 3) (interfaceThread.eval(`(${parts[at]}\n)`) as Work)()
  },
}

export function installWorklets(): void {
  const proxy = { ...packing, ...runtimes }
  Object.assign(appThread, { _WORKLET: false, _WORKLETS_VERSION_CPP: offers.versions.worklets, __workletsModuleProxy: proxy })
  Object.assign(interfaceThread, {
    global: interfaceThread,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    _WORKLET: true,
    __DEV__: false,
    __workletsModuleProxy: proxy,
    _log: (value: unknown) => host.log('log', String(value)),
    _toString: String,
    performance: { now: host.now },
    // The work is told the time at which it runs, not the time at which it was asked for.
    __nativeRequestAnimationFrame: (work: (at: number) => void) => void host.later(() => onInterface(() => work(host.now())), 16),
    ...Object.fromEntries(Object.entries(packing).map(([name, work]) => [`_${name}`, work])),
    _createSerializableSynchronizable: (packed: unknown) => packed,
  })
}
