/*
 * Draws one chip for each asset class in a sideways scroller and reports the chosen class. Each
 * tab's layout records where it starts, and a press uses that record to scroll the tab into sight.
 */
import { useRef } from 'react'
import { ScrollView, View } from 'react-native'
import type { AssetClass } from '@/api'
import { useTranslation } from '@/i18n'
import { Chip } from './Chip'

const CLASSES: AssetClass[] = ['fiat', 'crypto', 'metal']

/** Before a tab that is scrolled into sight, so that its neighbour shows. */
const PEEK = 32

/** Scroll sideways where they are wider than the sheet. */
export function AssetClassTabs({ active, onChange }: { active: AssetClass; onChange: (next: AssetClass) => void }) {
  const { t } = useTranslation()
  const tabs = useRef<ScrollView>(null)
  // A ref, since a newly measured place need not cause another drawing.
  const starts = useRef<Partial<Record<AssetClass, number>>>({})
  // A tab that starts at 100 is scrolled to 68, which leaves 32 points before it. One not yet
  // measured counts as starting at 0.
  const choose = (next: AssetClass) => {
    onChange(next)
    tabs.current?.scrollTo({ x: (starts.current[next] ?? 0) - PEEK })
  }
  return (
    <ScrollView ref={tabs} horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" style={{ flex: 1 }}>
      {CLASSES.map((one) => (
        <View key={one} onLayout={({ nativeEvent }) => (starts.current[one] = nativeEvent.layout.x)}>
          <Chip filled={one === active} aria-selected={one === active} onPress={() => choose(one)}>
            {t(`analytics.tabs.${one}`)}
          </Chip>
        </View>
      ))}
    </ScrollView>
  )
}
