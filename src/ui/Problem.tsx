import { Text } from './Text'
import { typographyStyles } from './tokens/text-styles'

/** One sentence about what keeps people from going on. */
export const Problem = ({ text }: { text: string }) => (
  <Text role="alert" {...typographyStyles.footnoteRegular} lineHeight={18} color="$accentRed" textAlign="center">
    {text}
  </Text>
)
