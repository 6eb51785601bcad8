/*
 * Turns a map of icons and a text lookup into benefit entries, and draws such entries as a column
 * of rows.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { IconComponent } from '@/icons'
import { BENEFIT_ICON_SIZE, BenefitRow } from '@/ui'

/**
 * The id serves as the React key and is taken out before the rest is spread onto the row.
 */
export type KycBenefit = { id: string; icon: ReactNode; title: string; subtitle: string }

/** In the order of the icons. */
export const benefitsOf = <Id extends string>(
  icons: Record<Id, IconComponent>,
  textOf: (id: Id, part: 'title' | 'subtitle') => string,
  size = BENEFIT_ICON_SIZE,
): KycBenefit[] =>
  (Object.keys(icons) as Id[]).map((id) => {
    // JSX takes a component from a variable only under a capitalised name.
    const Icon: IconComponent = icons[id]
    return { id, icon: <Icon size={size} />, title: textOf(id, 'title'), subtitle: textOf(id, 'subtitle') }
  })

/** The rows below a hero. */
export const KycBenefits = ({ rows }: { rows: readonly KycBenefit[] }) => (
  <View style={{ width: '100%', marginTop: 32, paddingHorizontal: 24, gap: 20 }}>
    {rows.map(({ id, ...row }) => (
      <BenefitRow key={id} {...row} />
    ))}
  </View>
)
