/*
 * Draws a horizontally scrolling row of currency tabs with the active one highlighted, and reports
 * a tap to the parent. The parent holds the active currency: a tap goes out through
 * onCurrencyChange, and the new activeCurrency that comes back moves the highlight and makes the
 * effect scroll the row to it.
 */
import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { CountryFlag, TapArea, Text, useSinglePress } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

type VirtualAccountCurrencyTabsProps = {
  currencies: readonly string[]
  activeCurrency: string
  /** By currency. */
  countryCodes: Readonly<Record<string, string>>
  onCurrencyChange: (currency: string) => void
}

/** About as wide as one tab, and what the one before it shows. */
const TAB = 88
const PEEK = 16

export function VirtualAccountCurrencyTabs({ currencies, activeCurrency, countryCodes, onCurrencyChange }: VirtualAccountCurrencyTabsProps) {
  const row = useRef<ScrollView>(null)
  const index = currencies.indexOf(activeCurrency)
  // The row scrolls, so the second tap of a double tap would choose the neighbour.
  const change = useSinglePress(onCurrencyChange)
  useEffect(() => {
    // A currency that is not in the list has the index -1, and then the row stays where it is. The
    // third tab, index 2, scrolls to 88 * 2 - 16 = 160, while the first would give -16, which is
    // raised to 0.
    if (index >= 0) row.current?.scrollTo({ x: Math.max(0, TAB * index - PEEK), animated: true })
  }, [index, currencies.length])
  return (
    <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} style={styles.row} contentContainerStyle={styles.tabs}>
      {currencies.map((currency) => {
        const isActive = currency === activeCurrency
        // A currency without an entry here gets a tab without a flag.
        const countryCode = countryCodes[currency]
        return (
          <TapArea
            key={currency}
            allowRepeatPress
            aria-selected={isActive}
            onPress={() => change(currency)}
            style={[styles.tab, isActive && { backgroundColor: colors.surface.pressed }]}
          >
            {countryCode && <CountryFlag isoCode={countryCode} size={16} />}
            <Text {...typographyStyles.subheadlineEmphasized} color={isActive ? '$textPrimary' : '$textSecondary'}>
              {currency}
            </Text>
          </TapArea>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // Runs to both edges of the sheet.
  row: { flexGrow: 0, marginHorizontal: -16 },
  tabs: { paddingHorizontal: 16, gap: 4 },
  tab: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 14, borderRadius: 20 },
})
