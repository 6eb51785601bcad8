import { View } from 'react-native'
import { Skeleton } from '@/ui'
import { spacingTokens } from '@/ui/tokens'

/** Title, amount, statistics and code, where they will stand. */
export const ReferralSummarySkeleton = () => (
  <View style={{ padding: spacingTokens.screenPadding, gap: spacingTokens.blockGap }}>
    <View style={{ alignItems: 'center', gap: 12 }}>
      <Skeleton width={120} height={16} />
      <Skeleton width={180} height={36} radius={12} />
    </View>
    <Skeleton height={96} radius={20} />
    <Skeleton height={56} radius={20} />
  </View>
)
