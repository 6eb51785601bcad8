/*
 * Lays out a page whose title and fields scroll between a floating header and a footer that stays
 * in place. One shared scroll position runs from the scroll view to the header, and one ref tells
 * both blurred bars what lies behind them. The header's height sets its own size and also the
 * space above the content.
 */
import { StatusBar } from 'expo-status-bar'
import { useRef, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { FadedEdge } from '@/platform/FadedEdge'
import { BlurTargetView } from '@/platform/frost'
import { closesKeyboardOnDrag } from '@/platform/keyboard-on-drag'
import { FormScrollView, PageHeading } from '@/ui'
import { AuthScreenLayout, FloatingBlurHeader, ScreenFooter, SystemBarBlur, useAuthHeaderHeight } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'

type FormStepLayoutProps = {
  title: string
  subtitle: string
  children: ReactNode
  /** Stays at the bottom, above the keyboard. */
  footer: ReactNode
  /** What comes into sight below a field together with it. */
  roomBelowField?: number
}

/** The frame of a step with several fields. They scroll beneath its header. */
export function FormStepLayout({ title, subtitle, children, footer, roomBelowField }: FormStepLayoutProps) {
  // The content starts 16 below this height, so at rest the title is not covered, yet it passes
  // beneath the header once scrolled.
  const headerHeight = useAuthHeaderHeight()
  // Both blurred bars are later siblings of the view that this ref names. Inside it they would be
  // part of what they blur.
  const blurTarget = useRef<View>(null)
  // A shared value, so scrolling does not render the step and its fields again.
  const scrollY = useSharedValue(0)
  return (
    <View style={{ flex: 1 }}>
      <StatusBar style="light" />
      <BlurTargetView ref={blurTarget} style={{ flex: 1 }}>
        <AuthScreenLayout fullBleed>
          <FadedEdge edge="bottom" height={16} style={{ flex: 1 }}>
            <FormScrollView
              scrollY={scrollY}
              keyboardShouldPersistTaps="handled"
              {...closesKeyboardOnDrag}
              showsVerticalScrollIndicator={false}
              obscuredBottom={roomBelowField}
              contentContainerStyle={{ paddingTop: headerHeight + 16, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 24, gap: 24 }}
            >
              <PageHeading title={title} subtitle={subtitle} gap={8} />
              {children}
            </FormScrollView>
          </FadedEdge>
          <ScreenFooter>
            <View style={{ paddingTop: 8 }}>{footer}</View>
          </ScreenFooter>
        </AuthScreenLayout>
      </BlurTargetView>
      <SystemBarBlur blurTarget={blurTarget} />
      <FloatingBlurHeader scrollY={scrollY} blurTarget={blurTarget} height={headerHeight} />
    </View>
  )
}
