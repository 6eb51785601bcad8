/*
 * Describes the Solana main network in the form the wallet service expects, with its addresses
 * taken from the settings, and builds explorer links for transactions.
 */
import { settings } from '@/platform/settings'
import type { ChainNetwork } from '@/platform/wallet-service'

export const SOLANA_NETWORK: ChainNetwork = {
  blockExplorerUrls: [settings.explorerUrl],
  chainId: '101',
  chainName: 'Solana Mainnet',
  cluster: 'mainnet',
  genesisHash: '5eykt4SUQpu5YbYaf52VjEVz2YjYLw5wwjiek6fE96dE',
  iconUrls: [settings.chainIconUrl],
  name: 'Solana',
  nativeCurrency: { decimals: 9, name: 'SOL', symbol: 'SOL', iconUrl: settings.chainIconUrl },
  networkId: '101',
  rpcUrls: [settings.chainUrl],
  vanityName: 'Solana Mainnet',
}

/**
 * Drops one closing slash, so that the links do not get two before "tx".
 */
const explorer = settings.explorerUrl.replace(/\/$/, '')

export const solanaExplorerTxUrl = (signature: string): string => `${explorer}/tx/${signature}`
