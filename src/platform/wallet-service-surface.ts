import type { Commitment, Connection, VersionedTransaction } from '@solana/web3.js'
import type { ComponentType } from 'react'

/**
 * What the app uses of the authentication and wallet service. Groups and names are those of the service's own SDK,
 * so that the phone's driver hands most of them on as they are.
 */
export type WalletService = {
  sdk: SdkState & Events<SdkEvents>
  auth: {
    readonly token: string | null
    readonly authenticatedUser: AuthenticatedUser | null
    email: { sendOTP(email: string): Promise<unknown>; verifyOTP(code: string): Promise<unknown>; resendOTP(): Promise<unknown> }
    sms: { sendOTP(phone: SmsPhone): Promise<unknown>; verifyOTP(code: string): Promise<unknown>; resendOTP(): Promise<unknown> }
    social: { connect(options: { provider: 'apple' | 'google' }): Promise<unknown> }
    passkey: { signIn(): Promise<unknown> }
    /** Fetches the user again; the service answers with a new token as well. */
    refreshUser(): Promise<AuthenticatedUser | null>
    logout(): Promise<void>
    updateUser(fields: UserFields): Promise<UserUpdate>
    verifyUserUpdateOtp(code: string): Promise<unknown>
  } & Events<AuthEvents>
  passkeys: {
    register(): Promise<unknown>
    get(): Promise<Passkey[]>
    delete(options: { passkeyId: string }): Promise<unknown>
  }
  wallets: {
    readonly userWallets: Wallet[]
    embedded: {
      readonly hasWallet: boolean
      getWallet(): Promise<Wallet | null>
      createWallet(options: { chain: 'Sol' }): Promise<unknown>
    }
    waas: {
      getWalletRecoveryState(walletId: string, options: { accountAddress: string }): Promise<WalletPasswordState>
      unlockWallet(walletId: string, options: { accountAddress: string; password: string }): Promise<void>
      updatePassword(walletId: string, options: { accountAddress: string; existingPassword: string; newPassword: string }): Promise<void>
    }
  } & Events<WalletEvents>
  solana: {
    getConnection(commitment: Commitment): Connection
    getSigner(options: { wallet: Wallet }): SolanaSigner
  }
  /** The service's own screens, which the app never wants to see. */
  ui: Record<'auth' | 'userProfile' | 'fundingOptions', Screen> & {
    mfa: Record<'manage' | 'chooseType' | 'qrCode' | 'otpVerification' | 'viewBackupCodes' | 'enterBackupCodes', Screen>
  }
  reactNative: { WebView: ComponentType }
  rest: {
    /** Transactions are in base64. A refusal is thrown as the response itself. */
    sponsorTransaction(environmentId: string, transaction: string, token: string): Promise<{ transaction: string }>
  }
}

type Events<Listeners> = {
  on<E extends keyof Listeners>(event: E, listener: Listeners[E]): void
  off<E extends keyof Listeners>(event: E, listener: Listeners[E]): void
}

export type SdkEvents = { loadedChanged: (loaded: boolean) => void; loadStateChanged: (state: LoadState) => void }

export type AuthEvents = {
  tokenChanged: (token: string | null) => void
  authenticatedUserChanged: (user: AuthenticatedUser | null) => void
  /** With the person who was signed in. */
  loggedOut: (user: AuthenticatedUser | null) => void
}

export type WalletEvents = { userWalletsChanged: (wallets: Wallet[]) => void }

type Screen = { hide(): Promise<unknown> }

export type SdkState = {
  readonly loaded: boolean
  readonly error: Error | null
  readonly loadState: LoadState
  waitForReady(): Promise<void>
  /** Loads the service's web app anew. */
  retry(): Promise<void>
}

export type LoadState = { status: 'loading' | 'ready' | 'failed'; error?: { message: string }; phase?: string }

export type AuthenticatedUser = {
  userId: string
  email?: string
  phoneNumber?: string
  /** ISO 3166-1 alpha-2 */
  country?: string
  firstName?: string
  lastName?: string
  alias?: string
  metadata?: object
  verifiedCredentials?: Credential[]
}

export type Credential = {
  id: string
  /** "email", "oauth", "phoneNumber", "passkey", or one that the app passes over. */
  format: string
  email?: string | null
  oauthEmails?: string[] | null
  /** The national number. */
  phoneNumber?: string | null
  /** The calling code's digits. */
  phoneCountryCode?: string | null
}

export type SmsPhone = { dialCode: string; iso2: string; phone: string }

export type UserFields = { email?: string; phoneNumber?: string; country?: string; metadata?: object }

export type UserUpdate = { isEmailVerificationRequired: boolean; isSmsVerificationRequired: boolean }

export type Passkey = { id: string; alias?: string; storage?: { name?: string }; createdAt?: Date | string }

export type Wallet = { id: string; address: string; chain: string }

export type WalletPasswordState = { walletReadyState: string; isPasswordEncrypted: boolean }

export type SolanaSigner = { signTransaction(transaction: VersionedTransaction): Promise<VersionedTransaction> }

/** One chain as the service's SDK is told of it. */
export type ChainNetwork = {
  blockExplorerUrls: string[]
  chainId: string
  chainName: string
  cluster: 'mainnet'
  genesisHash: string
  iconUrls: string[]
  name: string
  nativeCurrency: { decimals: number; name: string; symbol: string; iconUrl: string }
  networkId: string
  rpcUrls: string[]
  vanityName: string
}

export type WalletServiceOptions = {
  environmentId: string
  appName: string
  appLogoUrl: string
  appOrigin: string
  solanaNetwork: ChainNetwork
}
