import { hearsPage, pageScript } from '../../hosted/page-script'

/** Passes on how far the issuer's terms page is. */
export const TERMS_RELAY = pageScript(hearsPage(`data.type === 'rain.kyc.terms.lifecycle' && data`))

/** Asks the page to accept. It says itself how that went. */
export const SUBMIT_TERMS = `window.postMessage({ type: 'rain.kyc.terms.submit' }, '*'); true;`
