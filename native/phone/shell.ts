/*
 * Sets the globals that React Native's code looks at when it starts, and opens the way from the
 * phone into the app. The app registers its modules by name, and `callApp` and `emit` reach them
 * through that table. So they work only after the bundle has registered its modules, and
 * `startApp` likewise needs the bundle to have run.
 */
import { enter, fault } from './faults'
import { offerGlobal } from './global-names'
import { host } from './host'

type CallableModule = Record<string, (...args: unknown[]) => unknown>

/**
 * Holds functions that give a module; `callApp` runs them at each call, not at registration.
 */
const callable = new Map<string, () => CallableModule>()

/** Calls one of the modules that React Native's own code offers to the native side. */
export const callApp = (module: string, method: string, ...args: unknown[]) => enter(() => callable.get(module)!()[method]!(...args))

export const emit = (event: string, ...args: unknown[]) => callApp('RCTDeviceEventEmitter', 'emit', event, ...args)

/** React Native's shell around the app. */
export function installShell(): void {
  Object.assign(globalThis, { global: globalThis })
  offerGlobal('RN$Bridgeless', true)
  offerGlobal('nativeLoggingHook', (text: string, level: number) => host.log(level >= 3 ? 'error' : level === 2 ? 'warning' : 'log', text))
  offerGlobal('RN$useAlwaysAvailableJSErrorHandling', false)
  offerGlobal('RN$isRuntimeReady', () => true)
  offerGlobal('RN$hasHandledFatalException', () => false)
  offerGlobal('RN$notifyOfFatalException', () => {})
  offerGlobal('RN$inExceptionHandler', () => false)
  // The `true` says that the error is taken care of, so React Native does not report it again by
  // its own way.
  offerGlobal('RN$handleException', (error: unknown) => {
    fault(error)
    return true
  })
  offerGlobal('RN$registerExceptionListener', () => {})
  offerGlobal('RN$registerCallableModule', (name: string, make: () => CallableModule) => callable.set(name, make))
}

export function startApp(): void {
  type Registry = { runApplication: (name: string, parameters: object, displayMode: number) => void }
  const { RN$AppRegistry: registry } = globalThis as unknown as { RN$AppRegistry?: Registry }
  // Without it the bundle has failed already, and said so.
  enter(() => registry?.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1))
}
