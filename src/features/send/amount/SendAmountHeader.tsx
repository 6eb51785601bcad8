import { StyleSheet, View } from 'react-native'
import { RecipientIcon, type SendRecipient } from '@/features/recipients'
import { Text } from '@/ui'
import { AppHeaderBackButton, AppHeaderCircleButton } from '@/ui/header-buttons'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'

export type SendAmountHeaderProps = {
  title: string
  subtitle: string
  onBack: () => void
  /** None where money stays with the person. */
  recipient?: SendRecipient
  onRecipientPress?: () => void
}

export const SendAmountHeader = ({ title, subtitle, onBack, recipient, onRecipientPress }: SendAmountHeaderProps) => (
  <View style={styles.row}>
    <AppHeaderBackButton onPress={onBack} />
    <View style={styles.titles}>
      <Text role="heading" {...typographyStyles.headlineRegular} color="$textPrimary" textAlign="center" numberOfLines={1}>
        {title}
      </Text>
      <Text {...typographyStyles.caption1Regular} color="$textSecondary" textAlign="center" numberOfLines={1}>
        {subtitle}
      </Text>
    </View>
    {recipient ? (
      <AppHeaderCircleButton accessibilityLabel={title} onPress={onRecipientPress}>
        <RecipientIcon recipient={recipient} />
      </AppHeaderCircleButton>
    ) : (
      <View style={styles.counterweight} />
    )}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: spacingTokens.screenPadding,
    paddingBottom: 8,
    backgroundColor: colors.surface.primary,
  },
  titles: { flex: 1, minWidth: 0, paddingHorizontal: 8 },
  counterweight: { width: 44, height: 44 },
})
