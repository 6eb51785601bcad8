/*
 * Serves the card issuer's two pages, one for verification and one for its terms. An API call
 * makes a link with `linkTo`, and opening it renders the page once. From then on the page's script
 * reports by messages to its own window and calls back with `tell`, which leads to `beginReview`
 * or `acceptTerms`. Those callbacks find the person through `visitOf`, which still accepts a visit
 * whose page has been shown.
 */
import { Refusal, type Area, type OpenCall } from '../area'
import { setting } from '../offers'
import { hostedPage, inScript, linkTo, visitOf } from './hosted-pages'
import { acceptTerms, beginReview } from './issuer-checks'

declare module '../world' {
  interface Person {
    /** The issuer's pages say nothing to whoever shows them. */
    isIssuerSilent: boolean
  }
}

/** Either page can stay silent from the next visit on, and speak again at once. */
const silence = (isSilent: boolean): Record<string, string> => (isSilent ? { 'Speak again': "tell('speak').then(begin)" } : { 'Stay silent': "tell('silence')" })

/**
 * The buttons call functions that the script defines, so their names must match. `finish` leaves
 * the page only if `beginReview` went well; after its 409 the browser stays here.
 */
function verification(call: OpenCall) {
  const { person, given } = visitOf(call)
  return hostedPage(call, {
    title: 'Show us who you are',
    text: 'The card issuer photographs your document and your face here.',
    buttons: {
      'Finish verification': 'finish()',
      'Camera is blocked': "fail('camera-error')",
      'Another error': "fail('upload-failed')",
      'Error page': 'breakDown()',
      ...silence(person.isIssuerSilent),
    },
    script: `
  const begin = () => post({ method: 'idCheck.onReady' })
  const fail = (code) => post({ method: 'idCheck.onError', code, reason: 'Pressed on the page' })
  const finish = async () => { if (await tell('finish')) location.href = ${inScript(given.redirect)} + '?from=issuer' }
  const breakDown = () => { document.querySelector('main').innerHTML = '<h1>Oops!</h1><p>We ran into an error. Please come back later.</p>' }
  ${person.isIssuerSilent ? '' : 'begin()'}`,
  })
}

/**
 * The colours come from the caller's query and go into the stylesheet unescaped, so only hex
 * digits or one plain word pass: `#1a2b3c` and `navy` do, `rgb(0,0,0)` does not. A missing colour
 * fails too.
 */
const isColour = (text = '') => /^(#[0-9a-f]{3,8}|[a-z]+)$/i.test(text)

/**
 * The page reports `loading`, `reviewing` after 200 ms and `ready` after 600 ms, then waits for a
 * submit message. A failure chosen by button replaces the call to `accept`, so the terms stay open
 * on the server, and it holds for one submission. After `acceptance_not_ready` the page is `ready`
 * again 1.5 seconds later.
 */
function terms(call: OpenCall) {
  const { person, given } = visitOf(call)
  const { color, backgroundColor } = given
  return hostedPage(call, {
    title: 'Card terms',
    text: 'The issuer lends you a card. You pay with what you have put behind it, never with more. Lost cards are to be blocked at once.',
    buttons: {
      'Let the next acceptance fail': "next = 'acceptance_failed'",
      'Not ready yet': "next = 'acceptance_not_ready'",
      ...silence(person.isIssuerSilent),
    },
    css: `
  body { ${isColour(color) ? `color: ${color};` : ''} ${isColour(backgroundColor) ? `background: ${backgroundColor};` : ''} }
  button:first-child { flex-basis: 40%; font-weight: 400; color: inherit; background: #8883 }`,
    script: `
  let next, speaks = ${!person.isIssuerSilent}
  const say = (state, error) => speaks && post({ type: 'rain.kyc.terms.lifecycle', data: { state, error } })
  const begin = () => {
    speaks = true
    say('loading')
    setTimeout(say, 200, 'reviewing')
    setTimeout(say, 600, 'ready')
  }
  addEventListener('message', async ({ data }) => {
    if (data?.type !== 'rain.kyc.terms.submit' || !speaks) return
    say('submitting')
    const error = next ?? ((await tell('accept')) ? undefined : 'acceptance_failed')
    next = undefined
    if (!error) return say('completed')
    say('error', error)
    if (error === 'acceptance_not_ready') setTimeout(say, 1500, 'ready')
  })
  ${person.isIssuerSilent ? '' : 'begin()'}`,
  })
}

/**
 * The flag belongs to the person, not to the visit, so silencing one page silences the other as
 * well.
 */
const silent = (isSilent: boolean) => (call: OpenCall) => {
  visitOf(call).person.isIssuerSilent = isSilent
  return {}
}

/** Where the card issuer photographs documents and faces, and where it has its terms accepted. */
export const issuerPages: Area = {
  seed(person) {
    person.isIssuerSilent = false
  },
  calls: {
    'GET /kyc/rain/hosted': (call) => {
      const { redirect = '' } = call.query
      // `finish` sends the browser to this address, so anything but http or https is refused, and
      // so is a missing one.
      if (!/^https?:\/\//.test(redirect)) throw new Refusal(400, 'The page needs an address to return to.')
      return linkTo('issuer-verification', call, { redirect })
    },
    'GET /kyc/rain/terms': (call) => linkTo('issuer-terms', call, call.query),
  },
  hosted: {
    'GET /issuer-verification/:visit': verification,
    'POST /issuer-verification/:visit/finish': (call) => beginReview(visitOf(call).person, call.world),
    'GET /issuer-terms/:visit': terms,
    'POST /issuer-terms/:visit/accept': (call) => acceptTerms(visitOf(call).person, call.world),
    'POST /issuer-verification/:visit/silence': silent(true),
    'POST /issuer-verification/:visit/speak': silent(false),
    'POST /issuer-terms/:visit/silence': silent(true),
    'POST /issuer-terms/:visit/speak': silent(false),
  },
  // Sets the same flag as the buttons on the pages.
  personal: ({ name, isIssuerSilent }) => [
    setting("Issuer's pages", `PATCH /people/${name}`, { isIssuerSilent }, { speak: { isIssuerSilent: false }, 'say nothing': { isIssuerSilent: true } }),
  ],
}
