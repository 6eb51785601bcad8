import { useState } from 'react'

/** A text that is typed or scanned. A `scan` counts once: it stays among the page's parameters, and would undo what is typed after it. */
export function useScannableText(scanned = '', scan?: string) {
  const [text, setText] = useState('')
  const [lastScan, setLastScan] = useState(scan)
  if (scan !== lastScan) {
    setLastScan(scan)
    if (scanned) setText(scanned)
  }
  return [text, setText] as const
}
