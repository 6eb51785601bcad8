import { StatusBar } from 'expo-status-bar'
import { useRef, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { BlurTargetView } from '@/platform/frost'
import { closesKeyboardOnDrag } from '@/platform/keyboard-on-drag'
import { AlertModal, FormScrollView, PageHeading, TouchShield } from '@/ui'
import { APP_HEADER_CIRCLE_BUTTON_SIZE } from '@/ui/header-buttons'
import { useLastGiven } from '@/ui/hooks'
import { BlurTargetBackdrop, FADE_HEIGHT, FadingFooter, FloatingBlurFooter, FloatingBlurHeader, ScreenFooter, SystemBarBlur } from '@/ui/layout'
import { useTabBarOffset } from '@/ui/layout/tab-bar'
import { buttonSizeTokens, colors, spacingTokens } from '@/ui/tokens'
import { KycFlowHeader, type KycFlowHeaderProps } from './KycFlowHeader'
import { KycScreenTint, type KycTint } from './KycScreenTint'

type KycFlowLayoutProps = KycFlowHeaderProps & {
  title?: string
  subtitle?: string
  /** Between the title and the content. */
  contentGap?: number
  children?: ReactNode
  /** Floats at the bottom, above keyboard and tab bar. */
  footer?: ReactNode
  tint?: KycTint
  /** Opens an alert while it says something. */
  error?: string | null
  onErrorDismiss?: () => void
}

/** An error, or how a date is written. */
const LINE_BELOW_FIELD = 32

/** The frame of every page of an identity check. */
export function KycFlowLayout({ title, subtitle, contentGap = 24, children, footer, onBack, onContinueLater, tint, error, onErrorDismiss }: KycFlowLayoutProps) {
  const { top, bottom, left, right } = useSafeAreaInsets()
  const tabBarOffset = useTabBarOffset()
  const blurTarget = useRef<View>(null)
  const scrollY = useSharedValue(0)
  // One button's until it is measured: what stands in the middle of the page must not jump.
  const [footerHeight, setFooterHeight] = useState(FADE_HEIGHT + buttonSizeTokens.normal.height + spacingTokens.footerBottomGap + bottom + tabBarOffset)
  const hasHeader = Boolean(onBack ?? onContinueLater)

  return (
    <View style={{ flex: 1, paddingLeft: left, paddingRight: right }}>
      <StatusBar style="light" />
      <BlurTargetView ref={blurTarget} style={{ flex: 1, minHeight: 0 }}>
        <BlurTargetBackdrop glow />
        {tint && <KycScreenTint tint={tint} />}
        <FormScrollView
          scrollY={scrollY}
          obscuredBottom={footer ? footerHeight + LINE_BELOW_FIELD : 0}
          keyboardShouldPersistTaps="handled"
          {...closesKeyboardOnDrag}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{
            flexGrow: 1,
            paddingHorizontal: spacingTokens.screenPadding,
            paddingTop: top + 12 + (hasHeader ? APP_HEADER_CIRCLE_BUTTON_SIZE : 0) + 20,
            paddingBottom: footer ? footerHeight + 24 : bottom + spacingTokens.footerBottomGap + tabBarOffset,
          }}
        >
          {title ? <PageHeading title={title} subtitle={subtitle} /> : null}
          <View style={{ flexGrow: 1, marginTop: title ? contentGap : 0 }}>{children}</View>
        </FormScrollView>
        {footer ? (
          // In a browser a covered page measures 0.
          <FloatingBlurFooter onHeightChange={(height) => height > 0 && setFooterHeight(FADE_HEIGHT + height)}>
            <FadingFooter>
              {/* The footer's own ground is too thin to read several buttons on. */}
              <View style={{ backgroundColor: colors.surface.primary }}>
                <ScreenFooter>{footer}</ScreenFooter>
              </View>
            </FadingFooter>
          </FloatingBlurFooter>
        ) : null}
      </BlurTargetView>
      <SystemBarBlur blurTarget={blurTarget} />
      {hasHeader && (
        <FloatingBlurHeader scrollY={scrollY} blurTarget={blurTarget}>
          <View style={{ paddingHorizontal: spacingTokens.screenPadding }}>
            <KycFlowHeader onBack={onBack} onContinueLater={onContinueLater} />
          </View>
        </FloatingBlurHeader>
      )}
      <ErrorAlert error={error} onDismiss={onErrorDismiss} />
      {/* Several pages of one step take each other's place. */}
      <TouchShield since="here" />
    </View>
  )
}

function ErrorAlert({ error, onDismiss }: { error?: string | null; onDismiss?: () => void }) {
  const { t } = useTranslation()
  // Its words stay while it closes.
  const shown = useLastGiven(error)
  const dismiss = () => onDismiss?.()
  return (
    <AlertModal
      open={Boolean(error)}
      onOpenChange={(open) => !open && dismiss()}
      tone="error"
      heading={t('kyc.common.errorTitle')}
      body={shown ?? ''}
      primary={{ label: t('kyc.common.okay'), onPress: dismiss }}
    />
  )
}
