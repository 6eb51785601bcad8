/*
 * Lays out what the pages for a card's PIN have in common: heading, dots and keypad. It keeps no
 * state; the page that uses it holds the digits and hands down only how many there are.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { FittingKeypad } from '@/session'
import { PageHeading, SpokenChange } from '@/ui'
import { PasscodeDots } from '@/ui/keypad'
import { colors } from '@/ui/tokens'
import { CARD_PIN_LENGTH } from './pin-entry'

type PinEntryBodyProps = {
  title: string
  subtitle: string
  filledCount: number
  error?: boolean
  /** The PIN is on its way, and takes no digits. */
  isSending?: boolean
  /** Free below the keypad. */
  bottomGap: number
  onDigit: (digit: number) => void
  onBackspace: () => void
}

/**
 * Sending merely dims the keypad and adds a spinner. Presses still reach `onDigit` and
 * `onBackspace`, so the page has to ignore them itself.
 */
export const PinEntryBody = ({ title, subtitle, filledCount, error, isSending = false, bottomGap, onDigit, onBackspace }: PinEntryBodyProps) => (
  <View style={{ flex: 1, paddingTop: 16, paddingHorizontal: 16, paddingBottom: bottomGap }}>
    <SpokenChange text={title}>
      <PageHeading centred title={title} subtitle={subtitle} />
    </SpokenChange>
    <View style={{ flexGrow: 1, justifyContent: 'center', paddingVertical: 12 }}>
      <View>
        <PasscodeDots length={CARD_PIN_LENGTH} filledCount={filledCount} error={error} />
        {isSending && <ActivityIndicator color={colors.text.secondary} style={styles.sending} />}
      </View>
    </View>
    <View style={{ opacity: isSending ? 0.4 : 1 }}>
      <FittingKeypad onDigitPress={onDigit} onBackspacePress={onBackspace} />
    </View>
  </View>
)

/**
 * Taken out of the layout, so that the dots stay put when the spinner appears. It begins 84 to the
 * right of the middle.
 */
const styles = StyleSheet.create({ sending: { position: 'absolute', top: 0, bottom: 0, left: '50%', marginLeft: 84 } })
