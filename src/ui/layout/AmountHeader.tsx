/*
 * Lays out one row: a back button, a centred title with an optional subtitle, and a slot at the
 * end. The text column takes the width left between the ends, so an empty slot gets a spacer as
 * wide as a round button to hold the title in the middle.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderBackButton } from '../header-buttons'
import { Text } from '../Text'
import { spacingTokens } from '../tokens/sizes'
import { typographyStyles } from '../tokens/text-styles'

/**
 * For no end button leave `children` null or undefined; `false` passes the `??` and gets no
 * spacer.
 */
type AmountHeaderProps = {
  title: string
  /**
   * An empty string counts as none and draws no second line.
   */
  subtitle?: string
  onBack: () => void
  /** A round button at the end. */
  children?: ReactNode
}

/** Over a page where an amount is typed. */
export const AmountHeader = ({ title, subtitle, onBack, children }: AmountHeaderProps) => (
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
