import { useState } from 'react'

/** A text that is typed or scanned. A scan counts once: it stays among the page's parameters, and would undo what is typed after it. */
export function useScannableText(scanned = '') {
  const [text, setText] = useState('')
  const [lastScanned, setLastScanned] = useState(scanned)
  if (scanned !== lastScanned) {
    setLastScanned(scanned)
    if (scanned) setText(scanned)
  }
  return [text, setText] as const
}
