import { openAddress } from '@/platform/links-out'
import { logWarning } from '@/platform/log'
import { settings } from '@/platform/settings'

export const WALLET_NAME = 'Google Wallet'
export const PAY_NAME = 'Google Pay'
export const WALLET_APP_URL = 'googlewallet://'
export const PAY_INFO_URL = settings.phoneWalletUrl

/** A phone without the wallet app stays where it is. */
export const openWalletLink = (address: string): void => void openAddress(address).catch((error) => logWarning('wallet link failed', address, error))
