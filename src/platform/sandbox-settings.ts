/*
 * Derives most settings from one sandbox address: the services become paths below it, while the
 * chain gets an origin of its own on the next port.
 */
import type { Settings } from './settings-from'

/** Where the outside world stands while the app is developed, proved and shown. */
export function sandboxSettings(sandbox: string, webOrigin: string): Settings {
  const chain = new URL(sandbox)
  // Port 4700 becomes 4701. The address has to name its port, since an absent one reads as an
  // empty string and counts as 0.
  chain.port = String(Number(chain.port) + 1)
  return {
    apiUrl: sandbox,
    referralUrl: `${sandbox}/partner/api/v1`,
    authUrl: `${sandbox}/auth/api/v0`,
    environmentId: '5a9d0b0e-7c1f-4d57-9f0a-3f1e2b6c8d41',
    webOrigin,
    chainUrl: chain.origin,
    explorerUrl: `${sandbox}/explorer`,
    flagsUrl: `${sandbox}/flags`,
    logoUrl: `${sandbox}/media/logo.png`,
    chainIconUrl: `${sandbox}/media/sol.png`,
    documentsUrl: `${sandbox}/documents`,
    issuerDocumentsUrl: `${sandbox}/issuer-documents`,
    communityUrl: `${sandbox}/community`,
    callBookingUrl: `${sandbox}/call`,
    phoneWalletUrl: `${sandbox}/phone-wallet`,
    supportEmail: 'support@ulvera.example',
    webMailUrl: `${sandbox}/web-mail`,
    crashUrl: `${sandbox}/crash`,
  }
}
