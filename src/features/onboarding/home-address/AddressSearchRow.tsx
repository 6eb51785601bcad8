/*
 * Shows one found address as a row that can be tapped anywhere. The label's column takes the width
 * left beside the pin, and minWidth 0 lets it shrink, so a long address wraps inside the row.
 */
import { View } from 'react-native'
import { LocationPinIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

export const AddressSearchRow = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <TapArea feedback="fill" onPress={onPress} style={{ flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 12, paddingVertical: 12 }}>
    <LocationPinIcon size={20} />
    <View style={{ flex: 1, minWidth: 0 }}>
      <Text {...typographyStyles.subheadlineMedium} color="$textPrimary">
        {label}
      </Text>
    </View>
  </TapArea>
)
