import { useTranslation as useLibraryTranslation } from 'react-i18next'
import { i18n } from './i18n'
import type { TextKey } from './text-keys'

/** `count` chooses the plural form; the other names fill the text's placeholders. */
export type TranslateOptions = { count?: number; [name: string]: string | number | undefined }

export type TranslateFn = (key: TextKey, options?: TranslateOptions) => string

const ours = { i18n }

/** Draws its component again, with a new `t`, whenever the language changes. */
export const useTranslation = () => useLibraryTranslation(undefined, ours) as unknown as { t: TranslateFn; i18n: typeof i18n }
