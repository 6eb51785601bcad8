/*
 * Posts reports as JSON to the events path of the crash address. They all go through one function,
 * which drops them until the start and adds the tags set so far. Starting also wraps two console
 * methods and listens for uncaught errors and rejections, so these are reported without a call
 * from the app.
 */
import type * as phone from './crash-reports'
import { RELEASE } from './release'
import { settings } from './settings'
import { withoutSecrets } from './without-secrets'

const tags: Record<string, string> = {}
let started = false

function send(kind: 'message' | 'breadcrumb' | 'exception' | 'console', report: Partial<phone.CrashMessage> & { message: string }): void {
  if (!started) return
  // What comes later wins: a report's own fingerprint and extra replace the empty ones, and its
  // tags beat shared ones of the same name.
  const body = withoutSecrets({ fingerprint: [], extra: {}, ...report, kind, tags: { ...tags, ...report.tags }, ...RELEASE })
  // keepalive lets the request outlive the page. Its failure is swallowed, as it would otherwise
  // count as an unhandled rejection and cause another report.
  fetch(`${settings.crashUrl}/events`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body), keepalive: true }).catch(() => {})
}

function forwardConsole(level: 'warn' | 'error'): void {
  const write = console[level]
  console[level] = (...values: unknown[]) => {
    write.apply(console, values)
    const message = values.map((value) => (typeof value === 'string' ? value : asText(withoutSecrets(value)))).join(' ')
    send('console', { level: level === 'warn' ? 'warning' : 'error', message })
  }
}

function asText(value: unknown): string {
  try {
    // stringify gives undefined for a function and throws on an object that contains itself;
    // String covers both.
    return JSON.stringify(value) ?? String(value)
  } catch {
    return String(value)
  }
}

export const startCrashReports: typeof phone.startCrashReports = () => {
  // A second start would wrap the wrapped console and report every line twice.
  if (started) return
  started = true
  forwardConsole('warn')
  forwardConsole('error')
  window.addEventListener('error', ({ message }) => send('exception', { level: 'error', message }))
  window.addEventListener('unhandledrejection', ({ reason }) => send('exception', { level: 'error', message: String(reason) }))
}

export const reportMessage: typeof phone.reportMessage = (message, details) => send('message', { ...details, message })

export const reportError: typeof phone.reportError = (error, tags) => send('exception', { level: 'error', message: String(error), tags })

export const addBreadcrumb: typeof phone.addBreadcrumb = ({ category, data, ...breadcrumb }) => send('breadcrumb', { ...breadcrumb, extra: { category, ...data } })

export const setCrashTag: typeof phone.setCrashTag = (name, value) => void (tags[name] = value)

export const withCrashReports: typeof phone.withCrashReports = (Root) => Root
