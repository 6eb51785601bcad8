import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** One line, however long the number is. */
export const HeroAmount = ({ isStruck = false, children }: { isStruck?: boolean; children: string }) => (
  <Text {...typographyStyles.xlTitleEmphasized} color="$textPrimary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.4}>
    {/* The line itself is not what shrinks, so it would not be struck. */}
    <Text textDecorationLine={isStruck ? 'line-through' : 'none'}>{children}</Text>
  </Text>
)
