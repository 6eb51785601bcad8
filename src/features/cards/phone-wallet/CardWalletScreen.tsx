/*
 * Shows one of two pages for a card, depending on whether its id is in the cards store: an
 * invitation to add it to the phone's wallet, or what can be done once it is there. Pressing the
 * button on the first page writes the id to the store, and that alone turns this screen into the
 * second page, without navigation. From there people go on to the list of devices, the wallet app
 * or a page about paying.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ContactlessIcon, GooglePayMarkIcon, GoogleWalletIcon, InfoIcon, PhoneIcon, WalletIcon, type IconComponent } from '@/icons'
import { Button, PageHeading, Text } from '@/ui'
import { AppScreenShell } from '@/ui/layout'
import { IconTile, SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCardsStore, useWalletDevices } from './cards-store'
import { openWalletLink, PAY_INFO_URL, PAY_NAME, WALLET_APP_URL, WALLET_NAME } from './phone-wallet'

type CardWalletScreenProps = { card: Pick<CardModel, 'id'>; onBack: () => void; onDevices: () => void }

/**
 * Named like the placeholder in the translations, so that `{ wallet }` can be passed as it is.
 */
const wallet = WALLET_NAME

export function CardWalletScreen({ card: { id }, onBack, onDevices }: CardWalletScreenProps) {
  const { t } = useTranslation()
  // The selector gives a boolean, so another card's being added does not draw this screen again.
  const isAdded = useCardsStore(({ walletCardIds }) => walletCardIds.includes(id))
  const addCardToWallet = useCardsStore((store) => store.addCardToWallet)
  // Needed on the second page only, but hooks have to run in the same order at each render, so it
  // stands before the early return.
  const devices = useWalletDevices()
  if (!isAdded) {
    return (
      <AppScreenShell
        scrollable={false}
        onBack={onBack}
        footer={
          <Button fullWidth variant="secondary" icon={<WalletMark size={32} />} onPress={() => addCardToWallet(id)}>
            {t('cards.wallet.addCta', { wallet })}
          </Button>
        }
      >
        <View style={{ flex: 1, justifyContent: 'center' }}>
          <Hero title={t('cards.wallet.addTitle', { wallet })} subtitle={t('cards.wallet.addSubtitle', { wallet })} />
        </View>
      </AppScreenShell>
    )
  }
  // The count comes from the same hook as the list of devices, so it is already right when
  // somebody comes back from removing one. The two links go through `openWalletLink`, which logs a
  // failure and leaves the person here.
  return (
    <AppScreenShell onBack={onBack}>
      <View style={{ gap: 24, paddingHorizontal: spacingTokens.screenPadding }}>
        <Hero title={t('cards.wallet.addedTitle', { wallet })} subtitle={t('cards.wallet.addedSubtitle')} />
        <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 }}>
          <ContactlessIcon size={78} />
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {t('cards.wallet.or')}
          </Text>
          <GooglePayMarkIcon size={78} />
        </View>
        <SettingsSectionCard>
          <SettingsRow
            icon={tile(PhoneIcon)}
            title={t('cards.wallet.devicesRow')}
            subtitle={t('cards.wallet.devicesCount', { count: devices.length })}
            onPress={onDevices}
          />
          <SettingsRow icon={tile(WalletIcon)} title={t('cards.wallet.goToWallet', { wallet })} onPress={() => openWalletLink(WALLET_APP_URL)} />
          <SettingsRow icon={tile(InfoIcon)} title={t('cards.wallet.moreAbout', { pay: PAY_NAME })} onPress={() => openWalletLink(PAY_INFO_URL)} />
        </SettingsSectionCard>
      </View>
    </AppScreenShell>
  )
}

/**
 * A plain function that is called for its element, not a component: it must not use hooks.
 */
const tile = (Icon: IconComponent) => <IconTile Icon={Icon} backgroundColor={colors.surface.transparent} />

/** The mark stands on a square of its own. */
const WalletMark = ({ size }: { size: number }) => (
  <View style={{ borderRadius: size / 4, overflow: 'hidden' }}>
    <GoogleWalletIcon size={size} />
  </View>
)

/**
 * Heads both pages, so the mark stays the same when the card is added. Its corners grow with it: a
 * radius of 20 at size 80, and 8 at the 32 of the button.
 */
const Hero = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View style={{ alignItems: 'center', gap: 16, paddingHorizontal: 16 }}>
    <WalletMark size={80} />
    <PageHeading centred title={title} subtitle={subtitle} />
  </View>
)
