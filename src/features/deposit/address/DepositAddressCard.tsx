/*
 * Lays out a deposit address as a card: what it is for, its QR code, and the address as text with
 * a copy button. A missing address changes the contents but not the layout: an icon takes the
 * place of the code, a dash that of the text, and the button is disabled.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { QrCodeIcon } from '@/icons'
import { CopyButton, DottedQrCode, Text, TwoLines } from '@/ui'
import { DOTTED_QR_SIZE } from '@/ui/qr-code/DottedQrCode'
import { SettingsSectionCard } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'

type DepositAddressCardProps = {
  icon: ReactNode
  title: string
  subtitle: string
  /** Until there is one, nobody can scan or copy anything, and its room is kept. */
  address: string | null
  /**
   * Called only with an address that exists; the press handler checks for it as well as disabling
   * the button.
   */
  onCopy: (address: string) => void
  copyAccessibilityLabel: string
  /** "pressed" on a sheet. */
  tone?: 'secondary' | 'pressed'
}

export const DepositAddressCard = ({ icon, title, subtitle, address, onCopy, copyAccessibilityLabel, tone = 'secondary' }: DepositAddressCardProps) => (
  <SettingsSectionCard elevated={tone === 'pressed'}>
    <View style={styles.row}>
      {icon}
      <TwoLines upper={title} lower={subtitle} />
    </View>
    <View style={styles.line} />
    <View style={styles.code}>{address ? <DottedQrCode value={address} /> : <QrCodeIcon size={48} color={colors.text.muted} />}</View>
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
          {address ?? '-'}
        </Text>
      </View>
      <CopyButton accessibilityLabel={copyAccessibilityLabel} disabled={!address} onPress={() => address && onCopy(address)} />
    </View>
  </SettingsSectionCard>
)

/**
 * `code` has the size of the finished QR code, so the card does not jump when the address arrives.
 * `minWidth: 0` lets a long address shrink beside the button instead of pushing it out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 12, paddingVertical: 8 },
  texts: { flex: 1, minWidth: 0 },
  line: { height: StyleSheet.hairlineWidth, marginHorizontal: 12, backgroundColor: colors.border10 },
  code: { alignSelf: 'center', width: DOTTED_QR_SIZE, height: DOTTED_QR_SIZE, marginVertical: 12, alignItems: 'center', justifyContent: 'center' },
})
