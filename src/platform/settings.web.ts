import type * as phone from './settings'
import { sandboxSettings } from './sandbox-settings'

/** The web server names its sandbox in the page, so that many worlds can run side by side. */
const sandbox = () => document.querySelector<HTMLMetaElement>('meta[name="sandbox"]')?.content

const inBrowser = typeof document !== 'undefined'

export const settings: typeof phone.settings = sandboxSettings(
  (inBrowser && sandbox()) || 'http://localhost:4700',
  inBrowser ? window.location.origin : 'http://localhost:8080',
)
