/*
 * Shows the address at which one token can be received, as a step of the deposit drawer, with a
 * warning, a card to copy from and a button to share. The step looks the token up by `assetId` and
 * hands what it finds to `AddressOf`; until then `AddressPlaceholder` holds the room. An id that
 * proves to have no token takes the step off the drawer again.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssetHoldingIcon, TokenLogo } from '@/features/movements/icons'
import { useTranslation } from '@/i18n'
import { shareText } from '@/platform/shared-text'
import { Button, copyText, Skeleton, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { AddressWarning, DepositAddressCard } from '../address'
import { isStablecoinDepositHolding } from '../assets/deposit-holding'
import { DepositDrawerBody } from '../drawer/DepositDrawerBody'
import { popDepositDrawerStep } from '../drawer/drawer-store'
import { buildCryptoDepositShareMessage, useCryptoDepositAddress, type CryptoDepositAddress } from './crypto-deposit-address'

export function DepositCryptoAddressStep({ assetId }: { assetId: string }) {
  const { asset, isMissing } = useCryptoDepositAddress(assetId)
  // Popping changes the drawer's own state, so it waits for an effect and does not happen while
  // this step renders.
  useEffect(() => {
    if (isMissing) popDepositDrawerStep()
  }, [isMissing])
  // A token whose `address` is still null counts as found: the card is drawn and the share button
  // stays disabled until a wallet turns up.
  return asset ? <AddressOf asset={asset} /> : <AddressPlaceholder />
}

function AddressOf({ asset }: { asset: CryptoDepositAddress }) {
  const { t } = useTranslation()
  const { assetSymbol, assetName, networkName, address } = asset
  // What passes the stablecoin check goes by its symbol, the rest by name. `||` also passes over
  // an empty name: outside the stablecoins, symbol "SOL" with name "Solana" gives "Solana", and
  // with an empty name it gives "SOL".
  const name = isStablecoinDepositHolding(assetSymbol) ? assetSymbol : assetName || assetSymbol
  const title = t('deposit.receiveTitle', { symbol: name })
  // One translated string serves both the warning and the card's subtitle, so the two cannot name
  // different networks.
  const network = t('deposit.cryptoAddressScreen.network', { network: networkName })
  return (
    <DepositDrawerBody
      title={title}
      hero={
        <View style={{ alignItems: 'center', gap: 8 }}>
          <Text {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center" numberOfLines={2}>
            {title}
          </Text>
          <AddressWarning
            words={[t('deposit.cryptoAddressScreen.warningPrefix'), t('deposit.cryptoAddressScreen.warningMiddle'), t('deposit.cryptoAddressScreen.warningSuffix')]}
            asset={name}
            network={network}
            textAlign="center"
          />
        </View>
      }
      footer={
        <Button fullWidth disabled={!address} onPress={() => void shareText(buildCryptoDepositShareMessage(asset, t))}>
          {t('deposit.cryptoAddressScreen.share')}
        </Button>
      }
    >
      <View style={{ paddingTop: 8 }}>
        <DepositAddressCard
          tone="pressed"
          icon={<NetworkBadgedIcon asset={asset} />}
          title={assetSymbol}
          subtitle={network}
          address={address}
          onCopy={copyText}
          copyAccessibilityLabel={t('depositAddress.copyAddress')}
        />
      </View>
    </DepositDrawerBody>
  )
}

/** The coin that arrives, on the network that it takes. */
const NetworkBadgedIcon = ({ asset: { assetSymbol, logoUrl, countryCode } }: { asset: CryptoDepositAddress }) => (
  <View style={{ width: 40, height: 40 }}>
    <AssetHoldingIcon coin holding={{ symbol: assetSymbol, logoUrl, countryCode }} />
    <View pointerEvents="none" style={styles.network}>
      <TokenLogo symbol="SOL" size={16} />
    </View>
  </View>
)

const AddressPlaceholder = () => (
  <DepositDrawerBody>
    <View style={{ alignItems: 'center', gap: 16, paddingTop: 16 }}>
      <Skeleton width={200} height={28} />
      <Skeleton width={260} />
      <Skeleton height={380} radius={24} />
    </View>
  </DepositDrawerBody>
)

/**
 * The badge sticks out 2 points past the icon's lower right corner. A logo of 16 with a padding of
 * 2 on both sides is 20 wide, so the radius of 10 makes it a circle; a change of one size needs
 * the others to follow.
 */
const styles = StyleSheet.create({
  network: { position: 'absolute', right: -2, bottom: -2, padding: 2, borderRadius: 10, backgroundColor: colors.surface.pressed },
})
