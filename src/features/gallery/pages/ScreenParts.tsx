/*
 * Opens the building blocks of screens at full size: sign-in frames with and without a header, a
 * frame with floating header and footer, and the glowing background. Each example gets a close
 * function from FullScreen and must offer it somewhere, on a button or a back arrow. In the
 * blurred frames the scrolling content sits inside a blur target, and the header lies beside it as
 * a later sibling, tied to it by a shared ref and scroll position.
 */
import { HeaderHeightContext } from 'expo-router/react-navigation'
import { useRef, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BlurTargetView } from '@/platform/frost'
import { Button, FormScrollView, InputField, Text } from '@/ui'
import { AppHeaderBackButton } from '@/ui/header-buttons'
import {
  AppScreenBackground,
  AuthScreenLayout,
  BlurTargetBackdrop,
  FloatingBlurFooter,
  FloatingBlurHeader,
  LayoutBackground,
  STICKY_HEADER_HEIGHT,
  SystemBarBlur,
  useAuthHeaderHeight,
  useLayoutWidth,
} from '@/ui/layout'
import { colors, typographyStyles } from '@/ui/tokens'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

export default function ScreenParts() {
  // Printed at the end of the page as width × height, so the numbers can be compared while the
  // window is resized or turned.
  const layout = useLayoutWidth()
  return (
    <Samples>
      <Sample title="Sign-in frames">
        <SideBySide>
          <FullScreen name="Below a header">
            {(close) => (
              <RouterHeader onBack={close}>
                <SignIn onDone={close} />
              </RouterHeader>
            )}
          </FullScreen>
          <FullScreen name="Without a header">
            {(close) => (
              <LayoutBackground>
                <SignIn onDone={close} />
              </LayoutBackground>
            )}
          </FullScreen>
          <FullScreen name="Full-bleed">
            {(close) => (
              <RouterHeader onBack={close}>
                <FullBleedSignIn onDone={close} />
              </RouterHeader>
            )}
          </FullScreen>
        </SideBySide>
      </Sample>
      <Sample title="A screen of its own making">
        <FullScreen name="Floating header and footer">{(close) => <OwnFrame onDone={close} />}</FullScreen>
      </Sample>
      <Sample title="Background of tab groups">
        <FullScreen name="Glow">
          {(close) => (
            <AppScreenBackground>
              <View style={{ flex: 1, justifyContent: 'flex-end', padding: 16, paddingBottom: 40 }}>
                <Button onPress={close}>Close</Button>
              </View>
            </AppScreenBackground>
          )}
        </FullScreen>
      </Sample>
      <Sample title="Layout width">
        <Text {...typographyStyles.bodyRegular} color="$textPrimary">
          {`${layout.width} × ${layout.height}`}
        </Text>
      </Sample>
    </Samples>
  )
}

/** What the router draws over some of the signed-out screens. */
function RouterHeader({ onBack, children }: { onBack: () => void; children: ReactNode }) {
  // Both the height handed down and the place of the button start from the top inset. With an
  // inset of 47, children are told of a header of 103, and the button sits at 55. The button is
  // drawn after the children and raised by zIndex, so it stays above a full-bleed screen.
  const { top } = useSafeAreaInsets()
  return (
    <LayoutBackground>
      <HeaderHeightContext value={top + 56}>{children}</HeaderHeightContext>
      <View style={{ position: 'absolute', top: top + 8, left: 16, zIndex: 20 }}>
        <AppHeaderBackButton onPress={onBack} />
      </View>
    </LayoutBackground>
  )
}

/**
 * Text and controls are pushed to opposite ends of the frame. That shows both edges at once:
 * whether the first line clears the header, and whether a field at the very bottom stays visible
 * above the keyboard.
 */
function SignIn({ onDone }: { onDone: () => void }) {
  return (
    <AuthScreenLayout>
      <View style={{ flex: 1, justifyContent: 'space-between', paddingHorizontal: 16 }}>
        <Text {...typographyStyles.lTitleEmphasized} color="$textPrimary">
          The first line
        </Text>
        <View style={{ gap: 16 }}>
          <Button onPress={onDone}>Done</Button>
          <InputField label="A field at the very bottom" />
        </View>
      </View>
    </AuthScreenLayout>
  )
}

/**
 * Content runs up behind the header, so it needs the header's height as padding, plus 24 to keep
 * some distance. The same height goes to the blurred header; the two have to come from one value,
 * or the first stripe would start at the wrong place.
 */
function FullBleedSignIn({ onDone }: { onDone: () => void }) {
  // A shared value rather than state: the scroll view writes it and the header reads it, without a
  // React render for each scroll event.
  const scrollY = useSharedValue(0)
  // Names the view whose content is blurred. The header stays outside that view, or it would be
  // part of the picture it blurs.
  const blurTarget = useRef<View>(null)
  const headerHeight = useAuthHeaderHeight()
  return (
    <AuthScreenLayout fullBleed>
      <BlurTargetView ref={blurTarget} style={{ flex: 1 }}>
        <BlurTargetBackdrop glow />
        <FormScrollView scrollY={scrollY} contentContainerStyle={{ padding: 16, paddingTop: headerHeight + 24, gap: 16 }}>
          <Stripes />
          <InputField label="A field at the very bottom" />
          <Button onPress={onDone}>Done</Button>
        </FormScrollView>
      </BlurTargetView>
      <FloatingBlurHeader scrollY={scrollY} blurTarget={blurTarget} height={headerHeight} />
    </AuthScreenLayout>
  )
}

/**
 * Builds the frame by hand instead of using AuthScreenLayout. Header and footer float above the
 * content and report their heights, and those heights come back as padding, so the first stripe
 * and the last field can be scrolled clear of both.
 */
function OwnFrame({ onDone }: { onDone: () => void }) {
  const scrollY = useSharedValue(0)
  const blurTarget = useRef<View>(null)
  // The bottom inset is added inside the footer, so it is part of the height the footer reports
  // and mustn't be added to the content's padding again.
  const { top, bottom } = useSafeAreaInsets()
  // A first guess, so that the content starts near its final place; the header's own report
  // replaces it.
  const [headerHeight, setHeaderHeight] = useState(top + STICKY_HEADER_HEIGHT)
  // Zero until the footer reports. From then on it is used twice: as padding, which makes room at
  // the end of the content, and as obscuredBottom, which tells the scroll view how much of its
  // lower edge is hidden.
  const [footerHeight, setFooterHeight] = useState(0)
  return (
    <View style={{ flex: 1 }}>
      <BlurTargetView ref={blurTarget} style={{ flex: 1 }}>
        <BlurTargetBackdrop />
        <FormScrollView
          scrollY={scrollY}
          obscuredBottom={footerHeight}
          contentContainerStyle={{ padding: 16, paddingTop: headerHeight, paddingBottom: footerHeight, gap: 16 }}
        >
          <Stripes />
          <InputField label="A field above the footer" />
        </FormScrollView>
      </BlurTargetView>
      <SystemBarBlur blurTarget={blurTarget} />
      <FloatingBlurHeader scrollY={scrollY} blurTarget={blurTarget} onHeightChange={setHeaderHeight}>
        <View style={{ flexDirection: 'row', paddingHorizontal: 16, paddingBottom: 4 }}>
          <AppHeaderBackButton onPress={onDone} />
        </View>
      </FloatingBlurHeader>
      <FloatingBlurFooter onHeightChange={setFooterHeight}>
        <View style={{ paddingHorizontal: 16, paddingTop: 24, paddingBottom: bottom + 24 }}>
          <Button onPress={onDone}>Done</Button>
        </View>
      </FloatingBlurFooter>
    </View>
  )
}

/**
 * Filler that makes the content long enough to scroll and gives the blur strong edges to work on.
 * With the callers' gap of 16 it is 16 × 48 + 15 × 16 = 1008 high.
 */
function Stripes() {
  // Returns a bare array, so each stripe is a direct child of the scroll content and gets its gap.
  // A View around them would take the gaps away.
  return Array.from({ length: 16 }, (_, at) => (
    <View key={at} style={{ height: 48, borderRadius: 12, backgroundColor: at % 2 ? colors.accent.orange : colors.surface.secondary }} />
  ))
}
