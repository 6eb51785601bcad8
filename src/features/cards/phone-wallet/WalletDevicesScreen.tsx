/*
 * Lists the devices that carry a card and lets people remove one after a question. A press on a
 * row's bin only puts the device into `toRemove`, which opens the dialog. Confirming writes the
 * device's id to the cards store; `useWalletDevices` reads from there, so the row disappears
 * without any list being kept here. The store does not note for which card a device was removed,
 * so it is missing from the lists of other cards too.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { PhoneIcon, TrashIcon, WatchIcon } from '@/icons'
import { AlertModal, SHEET_ICON_INNER_SIZE, SheetIconBadge, TapArea, Text } from '@/ui'
import { useLastGiven } from '@/ui/hooks'
import { AppScreenShell } from '@/ui/layout'
import { IconTile, SettingsSectionCard } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCardsStore, useWalletDevices } from './cards-store'
import type { WalletDevice } from './wallet-devices'

type WalletDevicesScreenProps = { card: Pick<CardModel, 'last4'>; onBack: () => void }

export function WalletDevicesScreen({ card: { last4 }, onBack }: WalletDevicesScreenProps) {
  const { t } = useTranslation()
  const devices = useWalletDevices()
  const removeWalletDevice = useCardsStore((store) => store.removeWalletDevice)
  // Holds both whether the question is open and which device it is about, so the two cannot
  // disagree.
  const [toRemove, setToRemove] = useState<WalletDevice>()
  // `toRemove` is already undefined while the dialog closes; the last device given keeps its name
  // in the texts until then. This is a name, whereas `device` inside the list below is the whole
  // object.
  const device = useLastGiven(toRemove)?.name
  const stopAsking = () => setToRemove(undefined)
  // A second press, after the question has been answered, finds `toRemove` undefined and removes
  // nothing.
  const remove = () => {
    if (toRemove) removeWalletDevice(toRemove.id)
    stopAsking()
  }
  return (
    <>
      <AppScreenShell title={t('cards.wallet.devicesTitle')} onBack={onBack}>
        <View style={{ gap: 24, paddingHorizontal: spacingTokens.screenPadding }}>
          <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {`${t('cards.wallet.devicesSubtitle')} `}
            <Text {...typographyStyles.subheadlineRegular} color="$textPrimary">{`••${last4}`}</Text>
          </Text>
          {devices.length > 0 && (
            <SettingsSectionCard>
              {devices.map((device) => (
                <WalletDeviceRow key={device.id} device={device} onRemove={() => setToRemove(device)} />
              ))}
            </SettingsSectionCard>
          )}
        </View>
      </AppScreenShell>
      <AlertModal
        open={toRemove !== undefined}
        onOpenChange={stopAsking}
        icon={
          <SheetIconBadge backgroundColor={colors.accent.red}>
            <TrashIcon size={SHEET_ICON_INNER_SIZE} color={colors.text.primary} />
          </SheetIconBadge>
        }
        heading={t('cards.wallet.removeTitle')}
        body={t('cards.wallet.removeBody', { lastFour: last4, device })}
        primary={{ label: t('cards.wallet.removeCta', { device }), onPress: remove }}
        secondary={{ label: t('cards.wallet.cancel'), onPress: stopAsking }}
      />
    </>
  )
}

/**
 * One device with its last payment and the bin. Any kind but "watch" gets the phone icon. The date
 * is a Text inside the Text, so that both share one line and are cut together, and the space
 * before it is written out because JSX would drop it. The bin has no words of its own: its label
 * names the device, which tells the rows apart for a screen reader and for the test.
 */
function WalletDeviceRow({ device: { kind, name, lastTransaction }, onRemove }: { device: WalletDevice; onRemove: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <IconTile Icon={kind === 'watch' ? WatchIcon : PhoneIcon} backgroundColor={colors.surface.transparent} />
      <View style={{ flex: 1, minWidth: 0 }}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
          {name}
        </Text>
        <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
          {lastTransaction === null ? t('cards.wallet.noTransactions') : `${t('cards.wallet.lastTransaction')} `}
          {lastTransaction !== null && (
            <Text {...typographyStyles.footnoteMedium} color="$textPrimary">
              {lastTransaction}
            </Text>
          )}
        </Text>
      </View>
      <TapArea accessibilityLabel={t('cards.wallet.removeCta', { device: name })} onPress={onRemove} style={styles.remove}>
        <TrashIcon size={16} />
      </TapArea>
    </View>
  )
}

/**
 * The radius of `remove` is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 64, paddingHorizontal: 12, borderRadius: 20 },
  remove: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.accentTransparent.red },
})
