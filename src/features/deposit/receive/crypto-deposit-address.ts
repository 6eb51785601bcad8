/*
 * Joins what is known of a token with the address of the person's Solana wallet, and words the
 * message that shares both. `useCryptoDepositAddress` feeds the supported tokens to
 * `getAssetDepositMetadata` and adds the address; the result is what
 * `buildCryptoDepositShareMessage` takes.
 */
import { useMemo } from 'react'
import { getCachedTokens, resolveTokenIcon, useSupportedTokens, type SupportedToken, type TokenIcon } from '@/api'
import type { TranslateFn } from '@/i18n'
import { findSolWallet, useDynamic } from '@/wallet'

/** What has to be known to receive a token. */
export type AssetDepositMetadata = TokenIcon & {
  /** The symbol in lower case. */
  assetId: string
  assetSymbol: string
  assetName?: string
  networkName: string
  destinationTag: string | null
}

export type CryptoDepositAddress = AssetDepositMetadata & {
  /** None while the person has no wallet. */
  address: string | null
}

/**
 * `assetId` has to be in lower case already, as only the symbol is lowered: "usdc" finds "USDC",
 * but "USDC" finds nothing. The first match wins. Passing undefined for `tokens` falls back on the
 * cached list.
 */
export function getAssetDepositMetadata(assetId: string, tokens: readonly SupportedToken[] = getCachedTokens()): AssetDepositMetadata | null {
  const token = tokens.find(({ symbol }) => symbol.toLowerCase() === assetId)
  if (!token) return null
  const { symbol, assetName, network, iconUrl } = token
  const icon = iconUrl ? { logoUrl: iconUrl } : resolveTokenIcon(token)
  return { assetId, assetSymbol: symbol, assetName, networkName: network, destinationTag: null, ...icon }
}

/** Follows the person's wallets, since one may come while its address is awaited. */
export function useCryptoDepositAddress(assetId: string): { asset: CryptoDepositAddress | null; isMissing: boolean } {
  const { data: tokens, isPending } = useSupportedTokens()
  const address = findSolWallet(useDynamic().wallets.userWallets)?.address ?? null
  // While the query has no data `tokens` is undefined, so the cached list can yield an asset
  // before the answer comes.
  const asset = useMemo(() => {
    const metadata = getAssetDepositMetadata(assetId, tokens)
    return metadata && { ...metadata, address }
  }, [assetId, tokens, address])
  // An asset is missing only once the query is no longer pending. A null address does not make it
  // so.
  return { asset, isMissing: !asset && !isPending }
}

export function buildCryptoDepositShareMessage({ assetSymbol, networkName, address, destinationTag }: CryptoDepositAddress, t: TranslateFn): string {
  // A null address leaves its place in the text empty, and a null tag drops its whole line.
  return [
    t('deposit.cryptoAddressScreen.shareAsset', { asset: assetSymbol }),
    t('deposit.cryptoAddressScreen.shareNetwork', { network: networkName }),
    t('deposit.cryptoAddressScreen.shareAddress', { address: address ?? '' }),
    ...(destinationTag ? [t('deposit.cryptoAddressScreen.shareDestinationTag', { tag: destinationTag })] : []),
    t('deposit.cryptoAddressScreen.shareWarning'),
  ].join('\n')
}
