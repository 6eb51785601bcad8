/*
 * Draws a small bank card inside a 40 by 40 square: a faint diagonal white gradient with a chip
 * and the Visa mark. It takes no props, and aria-hidden keeps it from screen readers.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { VisaIcon } from '@/icons'
import { colors } from '@/ui/tokens'

/** A card of the size of an icon. */
export const CardMiniIcon = () => (
  <View aria-hidden style={styles.box}>
    <LinearGradient colors={['rgba(255, 255, 255, 0.06)', 'rgba(255, 255, 255, 0.15)']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.card}>
      <View style={styles.chip} />
      <View style={styles.visa}>
        <VisaIcon size={17} />
      </View>
    </LinearGradient>
  </View>
)

/**
 * The card's padding of 4 places the chip. The mark is positioned absolutely, so it ignores that
 * padding and takes no room from the chip.
 */
const styles = StyleSheet.create({
  box: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  card: { width: 40, height: 26, borderRadius: 4, padding: 4 },
  chip: { width: 6, height: 6, borderRadius: 1, backgroundColor: colors.text.primary, opacity: 0.5 },
  // The mark is lower than its square.
  visa: { position: 'absolute', right: 4, bottom: 0 },
})
