/*
 * Lets a person look through the plans and go on with the free one. The chosen plan lives here and
 * drives everything on the page: background, texts, highlights, features and footer. The screen
 * also measures where the scrolling list begins and ends, so that its two edges can take the
 * background's colour at those heights. Going on skips the step, and an error from that is told
 * above the footer.
 */
import { StatusBar } from 'expo-status-bar'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { UlveraIcon } from '@/icons'
import { useWindowSize } from '@/platform/window-size'
import { H1, Paragraph, Text } from '@/ui'
import { IconTile } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { useOnboardingNavigation } from '../use-onboarding-navigation'
import { PlanBackground, PlanEdge } from './PlanBackground'
import { PlanFeatureSections } from './PlanFeatureSections'
import { PlanFooter, type BillingCycle } from './PlanFooter'
import { PlanHighlights } from './PlanHighlights'
import { planIds, type PlanId } from './plans'
import { PlanTabs } from './PlanTabs'

/**
 * Fixed, because the top of the list is calculated from it and not measured.
 */
const TAB_ROW_HEIGHT = 72

/** Compares the plans. Only the free one can be had, and nothing of the choice is kept. */
export function PlansScreen() {
  const { t } = useTranslation()
  // Reached from the footer's button, which is disabled for any plan but `free`.
  const { skipCurrentStep, isSubmitting, error } = useOnboardingNavigation()
  const [planId, setPlanId] = useState<PlanId>(planIds[0])
  // Held here and not in the footer's cards, which disappear for a plan without a price. The
  // choice is still there on return to a paid one.
  const [cycle, setCycle] = useState<BillingCycle>('monthly')
  const { top, right, bottom, left } = useSafeAreaInsets()
  const { height } = useWindowSize()
  // Until the first layout the window's height stands in. That puts the lower edge past the end of
  // the screen, where the fade falls back to the last colour.
  const [listHeight, setListHeight] = useState(height)
  // The row of tabs starts below the inset, so both count. With an inset of 44 the list begins at
  // 116; in a window 800 high that is position 0.145. A list 500 high ends at 616, or 0.77.
  const listTop = top + TAB_ROW_HEIGHT

  return (
    <PlanBackground planId={planId}>
      <StatusBar style="light" />
      <View style={{ flex: 1, paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left }}>
        <View style={{ height: TAB_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' }}>
          <PlanTabs value={planId} onChange={setPlanId} />
        </View>
        <View style={{ flex: 1 }} onLayout={({ nativeEvent }) => setListHeight(nativeEvent.layout.height)}>
          <ScrollView
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{ paddingHorizontal: spacingTokens.screenPadding, paddingTop: 16, paddingBottom: 32, gap: spacingTokens.sectionGap }}
          >
            <View style={{ alignItems: 'center', gap: 16 }}>
              <IconTile size={56} backgroundColor={colors.surface.transparent}>
                <UlveraIcon size={32} />
              </IconTile>
              <View style={{ alignItems: 'center', gap: 4 }}>
                <H1 {...typographyStyles.lTitleEmphasized} color="$textPrimary" textAlign="center">
                  {t(`plans.${planId}.title`)}
                </H1>
                <Paragraph {...typographyStyles.subheadlineMedium} color="$textSecondary" textAlign="center">
                  {t(`plans.${planId}.subtitle`)}
                </Paragraph>
              </View>
            </View>
            <PlanHighlights planId={planId} />
            <PlanFeatureSections planId={planId} />
          </ScrollView>
          <PlanEdge side="top" planId={planId} position={listTop / height} />
          <PlanEdge side="bottom" planId={planId} position={(listTop + listHeight) / height} />
        </View>
        {error ? (
          <View style={{ paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 12 }}>
            <Text {...typographyStyles.subheadlineRegular} role="alert" color="$accentRed">
              {error}
            </Text>
          </View>
        ) : null}
        <PlanFooter
          planId={planId}
          cycle={cycle}
          onCycleChange={setCycle}
          onContinue={() => void skipCurrentStep('plans')}
          loading={isSubmitting}
          disabled={planId !== 'free'}
        />
      </View>
    </PlanBackground>
  )
}
