/*
 * Shows what stands out in a plan: a row of figures, then a card of highlights. Which figures
 * there are is the same for each plan, while their values and the highlights depend on `planId`.
 * The texts are looked up by keys built from the plan and the entry, so a new key needs its texts
 * too.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'
import { Pill } from './Pill'
import { planAccent, planHighlights, planStatKeys, planText, type PlanHighlight, type PlanId } from './plans'

export const PlanHighlights = ({ planId }: { planId: PlanId }) => (
  <View style={{ gap: 12 }}>
    <Figures planId={planId} />
    <View style={[card, { paddingHorizontal: 16, paddingVertical: 4 }]}>
      {planHighlights[planId].map((highlight) => (
        <HighlightRow key={highlight.key} planId={planId} highlight={highlight} />
      ))}
    </View>
  </View>
)

/**
 * Columns share the width equally. From the second on, each draws a line at its left, so there are
 * lines between columns but none at the outer edges.
 */
function Figures({ planId }: { planId: PlanId }) {
  const { t } = useTranslation()
  return (
    <View style={[card, { flexDirection: 'row', paddingVertical: 16 }]}>
      {planStatKeys.map((key, at) => (
        <View key={key} style={[{ flex: 1, alignItems: 'center', paddingHorizontal: 4 }, at > 0 && { borderLeftWidth: 1, borderLeftColor: colors.border10 }]}>
          <Text {...typographyStyles.bodyEmphasized} color="$textPrimary">
            {planText(t, `${planId}.stats.${key}`)}
          </Text>
          <Text {...typographyStyles.caption1Emphasized} color="$textTertiary" numberOfLines={1}>
            {planText(t, `stats.${key}`)}
          </Text>
        </View>
      ))}
    </View>
  )
}

/**
 * One highlight, with its text at the left and a disc at the right. The disc holds the icon if
 * there is one, otherwise the short text in `badge`.
 */
function HighlightRow({ planId, highlight: { key, Icon, badge, comingSoon } }: { planId: PlanId; highlight: PlanHighlight }) {
  const { t } = useTranslation()
  // Has to be a colour of the form #RRGGBB: the disc appends 26 as its alpha, hexadecimal for 38
  // of 255, about 15 percent.
  const accent = planAccent[planId]
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingVertical: 8 }}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" flexShrink={1}>
            {planText(t, `${planId}.highlights.${key}.title`)}
          </Text>
          {comingSoon && <Pill form="small">{t('plans.comingSoon')}</Pill>}
        </View>
        <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
          {planText(t, `${planId}.highlights.${key}.subtitle`)}
        </Text>
      </View>
      <Disc size={40} color={`${accent}26`}>
        {Icon ? (
          <Icon size={20} color={accent} />
        ) : (
          <Text {...typographyStyles.caption2Emphasized} fontWeight="700" style={{ color: accent }}>
            {badge}
          </Text>
        )}
      </Disc>
    </View>
  )
}

/**
 * Shared by both cards. It may stand below the components because they read it only when they
 * render.
 */
const card = { borderRadius: 24, backgroundColor: colors.surface.transparent } as const
