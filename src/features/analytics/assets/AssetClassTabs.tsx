import { ScrollView } from 'react-native'
import type { AssetClass } from '@/api'
import { useTranslation } from '@/i18n'
import { Chip } from './Chip'

const CLASSES: AssetClass[] = ['fiat', 'crypto', 'metal']

/** Scroll sideways where they are wider than the sheet. */
export function AssetClassTabs({ active, onChange }: { active: AssetClass; onChange: (next: AssetClass) => void }) {
  const { t } = useTranslation()
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" style={{ flex: 1 }}>
      {CLASSES.map((one) => (
        <Chip key={one} filled={one === active} aria-selected={one === active} onPress={() => onChange(one)}>
          {t(`analytics.tabs.${one}`)}
        </Chip>
      ))}
    </ScrollView>
  )
}
