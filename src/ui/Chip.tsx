/*
 * Draws a pill-shaped tap area around one line of text. The two flags choose ground, padding and
 * type, and the remaining props go on to the tap area.
 */
import { TapArea } from './TapArea'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

type ChipProps = {
  children: string
  /**
   * Colours the ground, and the text too unless the chip is quiet.
   */
  filled?: boolean
  /** A quiet one does not compete with the tabs beside it. */
  quiet?: boolean
  'aria-selected'?: boolean
  /**
   * Called for quick repeated taps as well, since the guard is off here.
   */
  onPress: () => void
}

export const Chip = ({ children, filled = false, quiet = false, ...tap }: ChipProps) => (
  <TapArea
    {...tap}
    allowRepeatPress
    style={{
      height: 40,
      flexShrink: 0,
      justifyContent: 'center',
      paddingHorizontal: quiet ? 8 : 14,
      borderRadius: 20,
      backgroundColor: filled ? colors.surface.pressed : 'transparent',
    }}
  >
    <Text
      {...(quiet ? typographyStyles.footnoteMedium : typographyStyles.subheadlineMedium)}
      color={quiet ? '$textTertiary' : filled ? '$textPrimary' : '$textSecondary'}
      numberOfLines={1}
    >
      {children}
    </Text>
  </TapArea>
)
