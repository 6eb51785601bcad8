import type { ReactNode } from 'react'
import { View } from 'react-native'
import { ChevronRightIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { IconTile } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'
import { transactionRowLayout } from './TransactionRow'

type ActionRowProps = { icon: ReactNode; title: string; subtitle: string; disabled?: boolean; onPress: () => void }

/** What can be done with a movement, at the end of its details sheet. */
export const ActionRow = ({ icon, title, subtitle, disabled = false, onPress }: ActionRowProps) => (
  <TapArea
    feedback="fill"
    disabled={disabled}
    onPress={onPress}
    style={{ ...transactionRowLayout, opacity: disabled ? 0.4 : 1 }}
  >
    <IconTile backgroundColor={colors.surface.transparent}>{icon}</IconTile>
    <View style={{ flex: 1, minWidth: 0 }}>
      <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
        {title}
      </Text>
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
        {subtitle}
      </Text>
    </View>
    <ChevronRightIcon size={16} />
  </TapArea>
)
