/*
 * Frames the form for entering a code: a scroll view inside the auth layout, with a faded edge and
 * room kept for the line below the boxes. Buttons in it react to the first tap while the keyboard
 * is open.
 */
import { StatusBar } from 'expo-status-bar'
import type { ReactNode } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { FadedEdge } from '@/platform/FadedEdge'
import { FormScrollView, HeadingScroll } from '@/ui'
import { AuthScreenLayout } from '@/ui/layout'

/** With the boxes it comes into sight above the keyboard. */
const RESEND_LINE_HEIGHT = 56

/** The frame around a code's form. */
export function CodeLayout({ children }: { children: ReactNode }) {
  // Shared by the scroll view and HeadingScroll, which must get the same value for the heading to
  // follow the scrolling.
  const scrollY = useSharedValue(0)
  return (
    <AuthScreenLayout>
      <StatusBar style="light" />
      <FadedEdge height={8} style={{ flex: 1 }}>
        <FormScrollView
          scrollY={scrollY}
          keyboardShouldPersistTaps="handled"
          alwaysBounceVertical={false}
          showsVerticalScrollIndicator={false}
          obscuredBottom={RESEND_LINE_HEIGHT}
          contentContainerStyle={{ paddingBottom: 16 }}
        >
          <HeadingScroll value={scrollY}>{children}</HeadingScroll>
        </FormScrollView>
      </FadedEdge>
    </AuthScreenLayout>
  )
}
