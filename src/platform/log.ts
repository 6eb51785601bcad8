import { withoutSecrets } from './without-secrets'

export { withoutSecrets }

/** A debug line; silent in a release. The text begins with its area in brackets: "[api] …". */
export function logLine(text: string, ...values: unknown[]): void {
  if (__DEV__) console.debug(...([text, ...values].map(withoutSecrets) as [unknown]))
}

/** Crash reporting listens to the console, so a warning reaches it as well. */
export function logWarning(text: string, ...values: unknown[]): void {
  console.warn(...([text, ...values].map(withoutSecrets) as [unknown]))
}
