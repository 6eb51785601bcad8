/*
 * Hands errors, messages, breadcrumbs and console warnings to Sentry, once it has been started
 * with an address. Details and breadcrumbs go through withoutSecrets before Sentry gets them; a
 * caught error and its tags go through it only in the hook that runs before sending. Start this
 * early, since what is reported before is not sent.
 */
import * as Sentry from '@sentry/react-native'
import type { ComponentType } from 'react'
import { RELEASE } from './release'
import { settings } from './settings'
import { withoutSecrets } from './without-secrets'

export type CrashLevel = 'info' | 'warning' | 'error'
export type CrashMessage = { level: CrashLevel; tags?: Record<string, string>; fingerprint?: string[]; extra?: Record<string, unknown> }
export type Breadcrumb = { category: string; level: CrashLevel; message: string; data?: Record<string, unknown> }

/**
 * One function serves all three hooks; the cast holds only while withoutSecrets keeps the shape of
 * what it is given.
 */
const cleaned = <T>(event: T) => withoutSecrets(event) as T

export function startCrashReports(): void {
  // Without an address Sentry is not initialised, and the other functions can still be called to
  // no effect.
  if (!settings.crashUrl) return
  Sentry.init({
    dsn: settings.crashUrl,
    ...RELEASE,
    sendDefaultPii: false,
    enableLogs: true,
    integrations: [Sentry.consoleLoggingIntegration({ levels: ['warn', 'error'] })],
    beforeSend: cleaned,
    beforeBreadcrumb: cleaned,
    beforeSendLog: cleaned,
  })
}

export const reportMessage = (message: string, details: CrashMessage): void => void Sentry.captureMessage(message, cleaned(details))

/** An error that the app has caught, and that should not have been. */
export const reportError = (error: unknown, tags: Record<string, string>): void => void Sentry.captureException(error, { tags })

export const addBreadcrumb = (breadcrumb: Breadcrumb): void => Sentry.addBreadcrumb(cleaned(breadcrumb))

export const setCrashTag = (name: string, value: string): void => void Sentry.setTag(name, value)

/** Wraps the root component, so that a crash while drawing is reported. */
export const withCrashReports = <P extends Record<string, unknown>>(Root: ComponentType<P>): ComponentType<P> => Sentry.wrap(Root)
