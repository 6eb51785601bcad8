/*
 * Draws a header row with a back button, a centred title over an optional subtitle, and a slot at
 * the end.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/ui'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderBackButton } from '@/ui/header-buttons'
import { spacingTokens, typographyStyles } from '@/ui/tokens'

type DepositAmountHeaderProps = {
  title: string
  subtitle?: string
  onBack: () => void
  /** A round button at the end. */
  children?: ReactNode
}

/**
 * With no children, an empty view as wide as a round button fills the slot, so the title stays
 * centred. `??` does this for null and undefined only: `false` would leave the slot without width.
 */
export const DepositAmountHeader = ({ title, subtitle, onBack, children }: DepositAmountHeaderProps) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 56, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 8 }}>
    <AppHeaderBackButton onPress={onBack} />
    <View style={{ flex: 1, minWidth: 0 }}>
      <Text role="heading" {...typographyStyles.headlineRegular} color="$textPrimary" textAlign="center" numberOfLines={1}>
        {title}
      </Text>
      {subtitle ? (
        <Text {...typographyStyles.caption1Regular} color="$textSecondary" textAlign="center" numberOfLines={1}>
          {subtitle}
        </Text>
      ) : null}
    </View>
    {children ?? <View style={{ width: APP_HEADER_CIRCLE_BUTTON_SIZE }} />}
  </View>
)
