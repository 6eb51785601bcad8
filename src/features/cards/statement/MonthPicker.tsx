/*
 * Shows the twelve months of one year in four rows of three, with arrows that step through the
 * years of the offer. The year in view is the picker's own state, while the chosen month belongs
 * to the parent, which receives it through onSelect and passes it back as selected. A month count
 * includes its year, so a chosen March 2024 is not marked when 2025 is in view.
 */
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ChevronRightIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { isOnOffer, monthAt, type MonthCount, type MonthsOnOffer } from './months-on-offer'

type MonthPickerProps = {
  offer: MonthsOnOffer
  selected?: MonthCount
  onSelect: (month: MonthCount) => void
}

/**
 * The place of the first month in each row, with January as 0. The row that starts at 6 holds
 * places 6, 7 and 8, which are July to September.
 */
const ROWS = [0, 3, 6, 9]

/** A year at a time. The choice stays while another year is looked at. */
export function MonthPicker({ offer, selected, onSelect }: MonthPickerProps) {
  // The offer's last year is where the default choice lies, which in January is the year before.
  // It is read at the first render; after that the arrows alone move the year.
  const [year, setYear] = useState(offer.lastYear)
  const names = useMonthNames()
  return (
    <View style={styles.card}>
      <View style={styles.years}>
        <YearButton year={year - 1} disabled={year <= offer.firstYear} isBack onPress={setYear} />
        <Text {...typographyStyles.bodyEmphasized} color="$textPrimary">
          {String(year)}
        </Text>
        <YearButton year={year + 1} disabled={year >= offer.lastYear} onPress={setYear} />
      </View>
      <View style={styles.hairline} />
      <View style={styles.months}>
        {ROWS.map((start) => (
          <View key={start} style={styles.row}>
            {names.slice(start, start + 3).map((name, column) => {
              // The count serves for both the choice and the range: place 8 in 2025 is 2025 * 12 +
              // 8 = 24308. A month outside the offer is still drawn, but disabled, so the grid
              // keeps its shape.
              const month = monthAt(year, start + column)
              return <MonthChip key={name} name={name} isSelected={month === selected} disabled={!isOnOffer(offer, month)} onPress={() => onSelect(month)} />
            })}
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * Names follow the app's language and are made again when it changes.
 */
function useMonthNames(): string[] {
  const { language } = useTranslation().i18n
  return useMemo(() => {
    const format = new Intl.DateTimeFormat(language, { month: 'short', timeZone: 'UTC' })
    // Dates and formatter must both use UTC. Each date is midnight on the first, which west of
    // Greenwich is still the evening before, so a local formatter would put December in January's
    // place. The year has no effect on the names.
    return Array.from({ length: 12 }, (_, month) => format.format(Date.UTC(2024, month)))
  }, [language])
}

type YearButtonProps = { year: number; disabled: boolean; isBack?: boolean; onPress: (year: number) => void }

/**
 * One chevron serves both directions, mirrored by scaleX -1 for going back. The year passed in is
 * the one it leads to, which is also its spoken label. Being disabled at either end of the offer
 * keeps the view between firstYear and lastYear.
 */
const YearButton = ({ year, disabled, isBack = false, onPress }: YearButtonProps) => (
  <TapArea
    allowRepeatPress
    disabled={disabled}
    onPress={() => onPress(year)}
    accessibilityLabel={String(year)}
    style={[styles.yearButton, disabled && styles.dimmed, isBack && { transform: [{ scaleX: -1 }] }]}
  >
    <ChevronRightIcon size={20} color={colors.text.primary} />
  </TapArea>
)

type MonthChipProps = { name: string; isSelected: boolean; disabled: boolean; onPress: () => void }

const MonthChip = ({ name, isSelected, disabled, onPress }: MonthChipProps) => (
  <TapArea
    allowRepeatPress
    disabled={disabled}
    onPress={onPress}
    aria-selected={isSelected}
    style={[styles.chip, isSelected && styles.selected, disabled && styles.dimmed]}
  >
    <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" numberOfLines={1}>
      {name}
    </Text>
  </TapArea>
)

const styles = StyleSheet.create({
  card: { borderRadius: 24, backgroundColor: colors.surface.secondary },
  years: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 8 },
  yearButton: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  hairline: { height: 1, marginHorizontal: 16, backgroundColor: colors.border5 },
  months: { padding: 16, gap: 16 },
  row: { flexDirection: 'row', gap: 16 },
  chip: { flex: 1, height: 48, borderRadius: 14, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface.transparent },
  selected: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  dimmed: { opacity: 0.3 },
})
