import { useRef, type ReactNode } from 'react'
import { View, type ScrollView } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { FadedEdge } from '@/platform/FadedEdge'
import { FormScrollView, HeadingScroll, PageHeading } from '@/ui'
import { useKeyboardHeight } from '@/ui/hooks'
import { AuthScreenLayout } from '@/ui/layout'
import { spacingTokens } from '@/ui/tokens'

type AuthStepLayoutProps = {
  /** Stands in a row above the title. */
  header?: ReactNode
  title: string
  subtitle: string
  children?: ReactNode
  /** Stays at the bottom, above the keyboard. */
  footer: ReactNode
}

/** The frame of a step that asks one question. It scrolls only where the window is too low for it. */
export function AuthStepLayout({ header, title, subtitle, children, footer }: AuthStepLayoutProps) {
  const content = useRef<ScrollView>(null)
  const scrollY = useSharedValue(0)
  // On a small phone the field needs the rest. Keys beside the phone take no room.
  const gapBelow = useKeyboardHeight() > 0 ? 12 : spacingTokens.footerBottomGap
  // What comes up below the field, such as a refusal, must be seen.
  const showEnd = () => content.current?.scrollToEnd()
  return (
    <AuthScreenLayout>
      <View style={{ flex: 1, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: gapBelow }}>
        {header ? <View style={{ width: '100%', height: 64, justifyContent: 'center', alignItems: 'flex-start' }}>{header}</View> : null}
        <FadedEdge height={8} style={{ flexShrink: 1 }}>
          <FormScrollView
            ref={content}
            scrollY={scrollY}
            onContentSizeChange={showEnd}
            keyboardShouldPersistTaps="handled"
            alwaysBounceVertical={false}
            showsVerticalScrollIndicator={false}
            style={{ flexGrow: 0, flexShrink: 1 }}
          >
            <HeadingScroll value={scrollY}>
              <PageHeading title={title} subtitle={subtitle} gap={8} />
            </HeadingScroll>
            {children}
          </FormScrollView>
        </FadedEdge>
        <View style={{ flexGrow: 1, flexShrink: 0, justifyContent: 'flex-end', paddingTop: 12 }}>{footer}</View>
      </View>
    </AuthScreenLayout>
  )
}
