import { View } from 'react-native'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** Has room for the hint at any time: the frame must not move while somebody aims at it. */
export function Guidance({ isSmall, hint, advice }: { isSmall: boolean; hint: string; advice: string }) {
  const style = isSmall ? typographyStyles.footnoteRegular : typographyStyles.subheadlineRegular
  return (
    <View style={{ minHeight: 2 * style.lineHeight, marginHorizontal: isSmall ? -16 : 0 }}>
      <Text {...style} textAlign="center" opacity={0} aria-hidden>
        {hint}
      </Text>
      <View style={{ position: 'absolute', bottom: 0, left: 0, right: 0 }}>
        <Text {...style} color="$textSecondary" textAlign="center" aria-live="polite">
          {advice}
        </Text>
      </View>
    </View>
  )
}
