/*
 * Lists the features of a plan in titled sections. Sections and rows are the same for each plan;
 * `planId` only decides what stands at the end of a row, a value or a mark.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CheckIcon, CloseIcon } from '@/icons'
import { Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import { Pill } from './Pill'
import { planFeatureSections, planText, type PlanFeatureRow, type PlanId } from './plans'

export function PlanFeatureSections({ planId }: { planId: PlanId }) {
  const { t } = useTranslation()
  return planFeatureSections.map(({ key, comingSoon, rows }) => (
    <View key={key} style={{ gap: 12 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 }}>
        <Text {...typographyStyles.title2SemiBold} color="$textPrimary" flexShrink={1}>
          {planText(t, `sections.${key}`)}
        </Text>
        {comingSoon && <Pill form="title">{t('plans.comingSoon')}</Pill>}
      </View>
      <View style={{ paddingHorizontal: 16, paddingVertical: 4, borderRadius: 24, backgroundColor: colors.surface.secondary }}>
        {rows.map((row) => (
          <FeatureRow key={row.key} planId={planId} row={row} />
        ))}
      </View>
    </View>
  ))
}

/**
 * One feature: icon, title, an optional subtitle, and what the plan gives of it. The icon sits in
 * a column 20 wide whatever its own size, so that the titles line up.
 */
function FeatureRow({ planId, row: { key, Icon, iconSize = 20, included } }: { planId: PlanId; row: PlanFeatureRow }) {
  const { t } = useTranslation()
  // An empty text leaves the subtitle out, and the title is centred alone.
  const subtitle = planText(t, `rows.${key}.subtitle`)
  // Three cases: true gives a check, false a cross, and undefined means that the row has a value
  // to show instead. A plain test for truth would turn values into crosses.
  const isIncluded = included?.[planId]
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingVertical: 8 }}>
      <View style={{ width: 20, alignItems: 'center' }}>
        <Icon size={iconSize} />
      </View>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary">
          {planText(t, `rows.${key}.title`)}
        </Text>
        {subtitle ? (
          <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {isIncluded === undefined ? <Pill form="value">{planText(t, `${planId}.values.${key}`)}</Pill> : <Mark isIncluded={isIncluded} />}
    </View>
  )
}

/**
 * Colour and icon change together, so the answer does not hang on colour alone.
 */
const Mark = ({ isIncluded }: { isIncluded: boolean }) => (
  <Disc size={28} color={isIncluded ? colors.accent.green : colors.surface.transparent}>
    {isIncluded ? <CheckIcon size={16} /> : <CloseIcon size={16} color={colors.text.primary} />}
  </Disc>
)
