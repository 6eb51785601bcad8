/*
 * Gives the capture pages that show no live picture their common dark frame: header, a body that
 * takes the remaining height, and a footer for the buttons. `CaptureTexts` is the heading that
 * such pages put into the body.
 */
import { StatusBar } from 'expo-status-bar'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { PageHeading, TouchShield } from '@/ui'
import { useLowWindow } from '@/ui/hooks'
import { ScreenFooter } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'
import { KycFlowHeader, type KycFlowHeaderProps } from '../frame/KycFlowHeader'

/**
 * The camera page uses it too, so that going from there to the review doesn't flash another
 * colour.
 */
export const CAPTURE_BACKGROUND = '#06070A'

/** The frame of the pages around the camera, as dark as its mask. */
export function CapturePage({ children, footer, ...header }: KycFlowHeaderProps & { children: ReactNode; footer: ReactNode }) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={{ flex: 1, backgroundColor: CAPTURE_BACKGROUND, paddingTop: top + 12 }}>
      <StatusBar style="light" />
      <View style={{ paddingHorizontal: spacingTokens.screenPadding }}>
        <KycFlowHeader {...header} />
      </View>
      <View style={{ flex: 1, minHeight: 0, paddingHorizontal: spacingTokens.screenPadding }}>{children}</View>
      <ScreenFooter>
        <View style={{ gap: 12 }}>{footer}</View>
      </ScreenFooter>
      <TouchShield since="here" />
    </View>
  )
}

/**
 * Hints become one subtitle with an empty line between them: two hints make two paragraphs, and a
 * single one stays as it is.
 */
export const CaptureTexts = ({ title, hints }: { title: string; hints: string[] }) => (
  <PageHeading centred small={useLowWindow()} gap={8} title={title} subtitle={hints.join('\n\n')} />
)
