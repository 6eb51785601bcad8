/*
 * Serves small stand-alone HTML pages for the addresses that the app links to, all built by
 * plainPage, which escapes the title and text it is given. The transaction page alone reads state,
 * from the world's chain.
 */
import { Answer, type Area, type Json, type OpenCall } from '../area'

/**
 * Works in a single pass, so the ampersands it writes are not escaped again: "<b" becomes
 * "&#60;b".
 */
export const escaped = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** A plain page, for everything that the app only links to. */
const plainPage = (title: string, text: string): Answer =>
  Answer.page(`<!doctype html><html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${escaped(title)}</title></head>
<body style="font: 17px/1.6 system-ui; max-width: 640px; margin: 48px auto; padding: 0 24px"><h1>${escaped(title)}</h1><p>${escaped(text)}</p></body></html>`)

/**
 * Makes the title from the last part of the path: "legal/privacy-policy.html" gives "Privacy
 * policy". An empty last part, as after a closing slash, gives "Documents".
 */
const titled = ({ params }: OpenCall) => {
  const words = (params.rest ?? '')
    .split('/')
    .at(-1)!
    .replace(/\.html$/, '')
    .replaceAll('-', ' ')
  return plainPage(words.charAt(0).toUpperCase() + words.slice(1) || 'Documents', 'This is where the document stands.')
}

function transaction({ world, params }: OpenCall) {
  const signature = params.signature!
  const status = world.chain.status(signature)
  // An unknown signature still gets a normal page, saying "not known", rather than a refusal.
  const outcome: Json = status ? (status.err ? `failed: ${JSON.stringify(status.err)}` : `confirmed in block ${status.slot}`) : 'not known'
  return plainPage('Transaction', `${signature}: ${outcome}.`)
}

/** Pages of others, which open outside the app. */
export const outsidePages: Area = {
  open: {
    'GET /explorer/tx/:signature': transaction,
    'GET /documents/*': titled,
    'GET /issuer-documents/*': titled,
    'GET /community': () => plainPage('Community', 'Here people talk about Ulvera.'),
    'GET /call': () => plainPage('Book a call', 'Here a call is booked.'),
    'GET /phone-wallet': () => plainPage('Phone wallet', 'Here the phone’s wallet is explained.'),
    'GET /web-mail': ({ query }) => plainPage(query.subject ?? 'New message', `To: ${query.to ?? ''}`),
  },
}
