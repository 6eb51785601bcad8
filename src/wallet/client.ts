import { settings } from '@/platform/settings'
import { createWalletService, type WalletService } from '@/platform/wallet-service'
import { SOLANA_NETWORK } from './solana-network'

export type { AuthenticatedUser } from '@/platform/wallet-service'

export const environmentId = settings.environmentId

/** The app's one way to the authentication and wallet service. It outlives every session. */
export const dynamicClient: WalletService = createWalletService({
  environmentId,
  appName: 'Ulvera',
  appLogoUrl: settings.logoUrl,
  appOrigin: settings.webOrigin,
  solanaNetwork: SOLANA_NETWORK,
})

/** The person's metadata at the service is one free map; whoever writes a key sends the whole map. */
export const DYNAMIC_METADATA_KEYS = {
  walletPassword: 'walletPassword',
  passcode: 'passcode',
  biometric: 'biometric',
  phoneNumber: 'Phone number',
} as const
