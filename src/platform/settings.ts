import { settingsFrom } from './settings-from'

// The bundler fills in each of these by its full name, so none can be looked up by a computed one.
export const settings = settingsFrom(
  {
    apiUrl: process.env.EXPO_PUBLIC_API_URL,
    referralUrl: process.env.EXPO_PUBLIC_REFERRAL_URL,
    authUrl: process.env.EXPO_PUBLIC_AUTH_URL,
    environmentId: process.env.EXPO_PUBLIC_AUTH_ENVIRONMENT_ID,
    webOrigin: process.env.EXPO_PUBLIC_WEB_ORIGIN,
    chainUrl: process.env.EXPO_PUBLIC_CHAIN_URL,
    explorerUrl: process.env.EXPO_PUBLIC_EXPLORER_URL,
    flagsUrl: process.env.EXPO_PUBLIC_FLAGS_URL,
    logoUrl: process.env.EXPO_PUBLIC_LOGO_URL,
    chainIconUrl: process.env.EXPO_PUBLIC_CHAIN_ICON_URL,
    documentsUrl: process.env.EXPO_PUBLIC_DOCUMENTS_URL,
    issuerDocumentsUrl: process.env.EXPO_PUBLIC_ISSUER_DOCUMENTS_URL,
    communityUrl: process.env.EXPO_PUBLIC_COMMUNITY_URL,
    callBookingUrl: process.env.EXPO_PUBLIC_CALL_BOOKING_URL,
    phoneWalletUrl: process.env.EXPO_PUBLIC_PHONE_WALLET_URL,
    supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL,
    webMailUrl: process.env.EXPO_PUBLIC_WEB_MAIL_URL,
    crashUrl: process.env.EXPO_PUBLIC_CRASH_URL,
  },
  // Development talks to the sandbox, whose sink for crash reports is for browsers. A release bundle leaves this file out.
  __DEV__
    ? {
        ...(require('./sandbox-settings') as typeof import('./sandbox-settings')).sandboxSettings('http://localhost:4700', 'http://localhost:8080'),
        crashUrl: '',
      }
    : {},
)
