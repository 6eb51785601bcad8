export type Settings = {
  /** Scheme and host of the backend, without a path. */
  apiUrl: string
  /** The referral service's base, which ends in "/api/v1". */
  referralUrl: string
  /** The authentication service's REST base, which ends in "/api/v0". */
  authUrl: string
  environmentId: string
  /** Scheme and host of the app's own pages, without a trailing "/". */
  webOrigin: string
  chainUrl: string
  explorerUrl: string
  flagsUrl: string
  logoUrl: string
  chainIconUrl: string
  documentsUrl: string
  issuerDocumentsUrl: string
  communityUrl: string
  callBookingUrl: string
  phoneWalletUrl: string
  supportEmail: string
  webMailUrl: string
  /** Empty: no crash reports are sent. */
  crashUrl: string
}

type Given = { [K in keyof Settings]: string | undefined }

export function settingsFrom(given: Given, defaults: Partial<Settings>): Settings {
  const names = Object.keys(given) as (keyof Settings)[]
  const settings = Object.fromEntries(names.map((name) => [name, (given[name] || defaults[name] || '').trim()])) as Settings
  const missing = names.filter((name) => !settings[name] && name !== 'crashUrl')
  if (missing.length) throw new Error(`These settings are missing: ${missing.join(', ')}`)
  return { ...settings, webOrigin: settings.webOrigin.replace(/\/+$/, '') }
}
