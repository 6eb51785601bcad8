import { host } from './host'

type Thrown = { message?: string; stack?: string } | null | undefined

export function fault(error: unknown): void {
  const { message, stack } = (error as Thrown) ?? {}
  host.log('error', `${message ?? String(error)}\n${stack ?? ''}`)
}

/** `undefined` would let the app stumble much later, over something else. */
export function unanswered(name: string): never {
  const error = new Error(`The native side plays no answer for ${name}`)
  fault(error)
  throw error
}

/** Every way from native code into the app goes through here, as each has its own catch on a phone. */
export function enter<Result>(work: () => Result): Result | undefined {
  try {
    return work()
  } catch (error) {
    const { ErrorUtils: handler } = globalThis as { ErrorUtils?: { reportFatalError: (error: unknown) => void } }
    if (handler) handler.reportFatalError(error)
    else fault(error)
    return undefined
  }
}
