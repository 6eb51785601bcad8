import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** What a vote leads to. A drawer's own subtitle ends after two lines, and this must be read whole. */
export const Consequence = ({ children }: { children: string }) => (
  <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
    {children}
  </Text>
)
