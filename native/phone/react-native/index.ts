/*
 * Offers `nativeModuleProxy`, through which the app asks for native modules by name. `moduleNamed`
 * answers with the functions in `played` where there are some, and otherwise with simple ones
 * derived from the declarations in `offers`. Some entries in `played` are installers, for Expo,
 * Worklets, Reanimated and Nitro, which run when the library calls them and not before.
 */
import { installExpo } from '../expo'
import { enter, fault, unanswered } from '../faults'
import { gestureModules } from '../gestures'
import { offerGlobal } from '../global-names'
import { host, offers } from '../host'
import { installHybridObjects } from '../hybrid-objects'
import { later } from '../timers'
import { installAnimations } from '../worklets/animations'
import { installWorklets } from '../worklets'
import { domModule, performanceModule } from './dom'
import { requestModules } from './requests'
import { surroundings } from './surroundings'

/** Functions of any kind, each called as its declaration says. */
export type Played = Record<string, unknown>

type Reported = { message: string; stack?: { methodName: string; file: string; lineNumber: number; column: number }[]; componentStack?: string }

/**
 * Wraps an installer that returns nothing, as the caller expects `true` for success.
 */
const done = (install: () => void) => () => {
  install()
  return true
}

const played: Record<string, Played> = {
  ...surroundings,
  ...requestModules,
  ...gestureModules,
  ExceptionsManager: {
    reportException({ message, stack = [], componentStack = '' }: Reported) {
      // Writes the frames the way an engine does, such as `    at render (main.js:1:20)`, and puts
      // the component stack behind them.
      fault({ message, stack: stack.map((line) => `    at ${line.methodName} (${line.file}:${line.lineNumber}:${line.column})`).join('\n') + componentStack })
    },
  },
  NativeMicrotasksCxx: { queueMicrotask: (work: () => void) => void Promise.resolve().then(() => enter(work)) },
  NativeIdleCallbacksCxx: {
    // The time left is 10 ms whenever it is asked for, so work that loops until its time is up
    // ends only when it has nothing more to do.
    requestIdleCallback: (work: (deadline: object) => void) => later(1, () => work({ didTimeout: false, timeRemaining: () => 10 })),
    cancelIdleCallback: host.forget,
  },
  NativePerformanceCxx: { ...performanceModule, now: host.now, timeOrigin: () => 0, mark: host.now, measure: () => [0, 0] },
  NativeDOMCxx: domModule,
  // The library's own values hold where the native side sets none.
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(Object.keys(offers.nativeModules.NativeReactNativeFeatureFlagsCxx ?? {}).map((name) => [name, () => undefined])),
  ExpoModulesCore: { installModules: installExpo },
  WorkletsModule: { installTurboModule: done(installWorklets), start: () => true },
  ReanimatedModule: { installTurboModule: done(installAnimations) },
  NitroModules: { install: installHybridObjects },
  RNCWebViewModule: { isFileUploadSupported: async () => true },
  Passkey: { isSupported: () => true },
}

/** They are older than such declarations, or written by hand. */
const UNSPECIFIED = ['ExpoModulesCore', 'Passkey']
/** Offered to development builds alone. */
const IN_DEVELOPMENT = /^(Dev(Menu|Settings|LoadingView)|ReactDevTools|LogBox|RedBox|JSCHeapCapture|SampleTurboModule|SegmentFetcher|FrameRateLogger)/

function moduleNamed(name: string): object | null {
  const offered = offers.nativeModules[name]
  // Null tells the app that this phone lacks the module. An entry in `played` is not enough: the
  // name must also be declared or stand in `UNSPECIFIED`.
  if ((!offered && !UNSPECIFIED.includes(name)) || IN_DEVELOPMENT.test(name)) return null
  const own = played[name] ?? {}
  const get = (_: object, method: string | symbol) => {
    // A method that the declaration lacks reads as undefined, even if `played` has it, so the app
    // can test for it as on a phone. A module without a declaration skips this check.
    if (typeof method !== 'string' || (offered && !offered[method])) return undefined
    if (method in own) return own[method]
    const { answers, isAsync } = offered?.[method] ?? {}
    // A method that should answer but has nothing played for it goes to `unanswered` under its
    // full name. The rest do nothing, and an async one still returns a promise.
    return answers ? () => unanswered(`${name}.${method}`) : isAsync ? async () => {} : () => {}
  }
  // With the proxy as prototype, a property that the app sets lands on the outer object and hides
  // the proxy's answer from then on.
  return Object.setPrototypeOf({}, new Proxy({}, { get })) as object
}

export function installNativeModules(): void {
  const made = new Map<string, object | null>()
  const get = (_: object, name: string | symbol) => {
    if (typeof name !== 'string') return undefined
    // Asks with `has` because null is a result too, and is remembered like any other.
    if (!made.has(name)) made.set(name, moduleNamed(name))
    return made.get(name)
  }
  offerGlobal('nativeModuleProxy', new Proxy({}, { get, has: () => true }))
}
