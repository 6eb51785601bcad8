import { SweptText } from '@/platform/SweptText'
import { useWindowSize } from '@/platform/window-size'
import { MAX_FONT_SIZE_MULTIPLIER } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

type ShimmerTextProps = {
  text: string
  /** 26 for one line, 52 for two; more if the text needs it. */
  height: number
  /** How long the light takes to pass once. */
  shimmerMs: number
}

/** Says what is going on while something takes its time. */
export const ShimmerText = ({ text, height, shimmerMs }: ShimmerTextProps) => (
  <SweptText
    text={text}
    height={height}
    style={{ ...typographyStyles.bodyMedium, textAlign: 'center' }}
    maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
    color={colors.text.muted}
    light={colors.text.primary}
    lightWidth={Math.max(0, useWindowSize().width - 32)}
    sweepMs={shimmerMs}
  />
)
