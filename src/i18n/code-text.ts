import type { TextGroup, TextKey } from './text-keys'
import type { TranslateFn } from './use-translation'

/** The text of a code that comes from outside, such as a refusal's reason; codes without one get `otherwise`. */
export const codeText = (t: TranslateFn, group: TextGroup, code: string, otherwise: string): string =>
  // Only here may a key be unknown.
  t(`${group}.${code}` as TextKey, { defaultValue: otherwise })
