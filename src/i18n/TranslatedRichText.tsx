import { cloneElement, type ReactElement } from 'react'
import type { TextKey } from './text-keys'
import { useTranslation, type TranslateOptions } from './use-translation'

type Props = {
  i18nKey: TextKey
  values?: TranslateOptions
  /** The styled text element of each tag, without children. */
  components: Record<string, ReactElement<{ children?: string }>>
}

/** Pieces of text to be placed inside a text element, which gives them their style outside the tags. */
export function TranslatedRichText({ i18nKey, values = {}, components }: Props) {
  const { i18n } = useTranslation()
  // Split first: a value that looks like a tag or a placeholder stays what the person wrote.
  const written = i18n.t(i18nKey, { ...values, skipInterpolation: true })
  const filled = (text: string) => i18n.services.interpolator.interpolate(text, values, i18n.language, {})
  return written.split(/(<\w+>.*?<\/\w+>)/s).map((piece, index) => {
    const [, tag, inside] = /^<(\w+)>(.*)<\/\1>$/s.exec(piece) ?? []
    const element = tag && components[tag]
    return element ? cloneElement(element, { key: index }, filled(inside ?? '')) : filled(piece)
  })
}
