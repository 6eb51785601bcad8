import { i18n } from './i18n'
import type { TranslateFn } from './use-translation'

/** For texts outside components, in the language of the moment. */
export const translate: TranslateFn = (key, options) => i18n.t(key, { ...options })
