/*
 * Lays out the text of a finished action: a title, an optional amount with rows under it, and a
 * button at the bottom. Each piece has its own reveal style, started at mount, so the delays and
 * not the places on screen decide what is seen first. The amount begins at 112 ms (0.35 of the 320
 * ms burst), the title at 280, the rows at 420 and the button at 540.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import Animated from 'react-native-reanimated'
import { Button } from '../Button'
import { Text } from '../Text'
import { spacingTokens } from '../tokens/sizes'
import { typographyStyles } from '../tokens/text-styles'
import { resolveAmountHeroTypography } from './amount-hero'
import { useCompletionAmountReveal, useCompletionReveal } from './reveals'
import { COMPLETION_DISPERSE_DELAY_MS } from './timing'

type CompletionCopyProps = {
  title: string
  /** Absent where nothing has moved: then the title stands alone. */
  amount?: string
  /** The rows below the amount. */
  children?: ReactNode
  button: string
  onPress: () => void
}

/** What has moved, coming into sight piece by piece above the way out. */
export function CompletionCopy({ title, amount, children, button, onPress }: CompletionCopyProps) {
  // All four hooks run even without an amount, since a hook may not depend on a condition. Two of
  // the styles then go unused.
  const amountStyle = useCompletionAmountReveal()
  const titleStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS)
  const rowsStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS + 140, 12)
  const buttonStyle = useCompletionReveal(COMPLETION_DISPERSE_DELAY_MS + 260, 10)
  // Without an amount the rows are left out too, whatever `children` holds. An empty string still
  // counts as an amount.
  return (
    <View style={{ flex: 1, paddingHorizontal: spacingTokens.screenPadding }}>
      <View role="alert" style={{ flex: 1, justifyContent: 'center', gap: spacingTokens.itemGap }}>
        <Animated.View style={titleStyle}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary" textAlign="center">
            {title}
          </Text>
        </Animated.View>
        {amount !== undefined && (
          <>
            <Animated.View style={amountStyle}>
              <HeroAmount label={amount} />
            </Animated.View>
            <Animated.View style={rowsStyle}>{children}</Animated.View>
          </>
        )}
      </View>
      <Animated.View style={buttonStyle}>
        <Button fullWidth onPress={onPress}>
          {button}
        </Button>
      </Animated.View>
    </View>
  )
}

/** On one line, as large as fits. */
export const HeroAmount = ({ label }: { label: string }) => (
  <Text {...resolveAmountHeroTypography(label)} color="$textPrimary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
    {label}
  </Text>
)
