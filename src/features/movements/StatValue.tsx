import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** The `trailing` of a details row whose value has a picture. Words may take a second line; an address has no place to break. */
export const StatValue = ({ icon, children }: { icon?: ReactNode; children: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4 }}>
    {icon}
    <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" flexShrink={1} textAlign="right" numberOfLines={/\s/.test(children) ? undefined : 1}>
      {children}
    </Text>
  </View>
)
