import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** One sentence about what keeps an exchange from going on. */
export const Problem = ({ text }: { text: string }) => (
  <Text role="alert" {...typographyStyles.footnoteRegular} lineHeight={18} color="$accentRed" textAlign="center">
    {text}
  </Text>
)
