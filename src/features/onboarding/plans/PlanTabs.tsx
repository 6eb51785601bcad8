/*
 * Draws a row of tabs, one for each plan, in the order of `planIds`. The selected one is given by
 * the parent, and a tap reports its plan through `onChange`.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { planIds, type PlanId } from './plans'

/**
 * The measures depend on each other: a height of 40 less a padding of 2 on both sides leaves 36
 * for a tab, and each radius is half its height.
 */
export function PlanTabs({ value, onChange }: { value: PlanId; onChange: (planId: PlanId) => void }) {
  const { t } = useTranslation()
  return (
    <View style={{ flexDirection: 'row', height: 40, padding: 2, borderRadius: 20, backgroundColor: colors.surface.transparent }}>
      {planIds.map((planId) => {
        const isSelected = planId === value
        return (
          <TapArea
            key={planId}
            allowRepeatPress
            aria-selected={isSelected}
            onPress={() => onChange(planId)}
            style={{
              height: 36,
              justifyContent: 'center',
              paddingHorizontal: 20,
              borderRadius: 18,
              backgroundColor: isSelected ? colors.button.primaryBg : 'transparent',
            }}
          >
            <Text {...typographyStyles.subheadlineEmphasized} color={isSelected ? '$buttonPrimaryText' : '$textPrimary'} numberOfLines={1}>
              {t(`plans.tabs.${planId}`)}
            </Text>
          </TapArea>
        )
      })}
    </View>
  )
}
