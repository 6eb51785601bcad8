/*
 * Turns the texts of a receipt into one complete HTML document, held in a string. Style and
 * wordmark are written into the page, so it asks for no stylesheet or picture from elsewhere. The
 * caller hands over amount and time as finished strings, and only the date of generation is
 * formatted here. All texts of the caller pass through one escaping helper on their way into the
 * template.
 */
import { formatDottedDate } from '@/i18n/dates'
import { BADGE, NAME } from '@/icons/ulvera-logo'
import type { ReceiptRow } from '../fees'

export type Receipt = {
  merchantName: string
  amount: string
  when: string
  generatedAt: Date
  rows: ReceiptRow[]
  labels: { documentTitle: string; generatedLabel: string; disclaimer: string }
}

/** Drawn in the colour of the text around it. */
const ULVERA_WORDMARK_SVG = `<svg xmlns="http://www.w3.org/2000/svg" width="91" height="20" viewBox="0 0 91 20" fill="currentColor"><path d="${BADGE}"/><path d="${NAME}"/></svg>`

const STYLE = `
@page { margin: 24px }
@media screen { body { padding: 24px } }
* { box-sizing: border-box; margin: 0 }
body { font: 11px/1.5 system-ui, -apple-system, 'Helvetica Neue', Helvetica, Roboto, Arial, sans-serif; color: #000210; background: #fff }
header { display: flex; justify-content: space-between; align-items: flex-start }
header > div { text-align: right }
h1 { font-size: 17px; line-height: 20px }
.muted, th, footer { color: rgba(0, 2, 16, .5) }
section { margin: 32px 0 24px }
h2 { font-size: 14px; font-weight: 600 }
.amount { font-size: 24px; font-weight: 700; line-height: 1.4 }
.amount, td { font-variant-numeric: tabular-nums }
table { width: 100%; border-collapse: collapse }
tr { break-inside: avoid }
tr + tr, footer { border-top: 1px solid rgba(0, 2, 16, .08) }
th, td { padding: 10px 0; vertical-align: top }
th { width: 40%; padding-right: 16px; font-weight: 400; text-align: left }
td { font-weight: 600; text-align: right; overflow-wrap: anywhere }
footer { margin-top: 24px; padding-top: 12px; font-size: 9px }
`

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }

/**
 * One pass over the text, so the ampersand of a fresh entity is not escaped again: "a < b" becomes
 * "a &lt; b". The "!" holds only while each sign in the pattern has its entry in ENTITIES.
 * Apostrophes stay, so the result belongs in text or between double quotes.
 */
const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => ENTITIES[sign]!)

/** A page that prints as it is, on white paper. */
export function buildReceiptHtml({ merchantName, amount, when, generatedAt, rows, labels }: Receipt): string {
  // Escaped cell by cell, because the joined rows go into the table as finished markup.
  const lines = rows.map(({ label, value }) => `<tr><th scope="row">${escaped(label)}</th><td>${escaped(value)}</td></tr>`)
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escaped(labels.documentTitle)}</title>
<style>${STYLE}</style>
</head>
<body>
<header>
${ULVERA_WORDMARK_SVG}
<div><h1>${escaped(labels.documentTitle)}</h1><p class="muted">${escaped(labels.generatedLabel)}: ${formatDottedDate(generatedAt)}</p></div>
</header>
<section>
<h2>${escaped(merchantName)}</h2>
<p class="amount">${escaped(amount)}</p>
<p class="muted">${escaped(when)}</p>
</section>
<table>${lines.join('')}</table>
<footer>${escaped(labels.disclaimer)}</footer>
</body>
</html>`
}
