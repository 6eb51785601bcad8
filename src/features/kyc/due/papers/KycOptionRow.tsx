import type { ReactNode } from 'react'
import { ChevronRightIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { PickerTrigger } from '@/ui/picker/PickerTrigger'
import { colors, typographyStyles } from '@/ui/tokens'

/** One of several ways on. */
export const KycOptionRow = ({ icon, title, onPress }: { icon: ReactNode; title: string; onPress: () => void }) => (
  <TapArea feedback="fill" accessibilityLabel={title} onPress={onPress}>
    <PickerTrigger>
      {icon}
      <Text {...typographyStyles.calloutMedium} color="$textPrimary" flex={1} numberOfLines={2}>
        {title}
      </Text>
      <ChevronRightIcon size={16} color={colors.text.tertiary} />
    </PickerTrigger>
  </TapArea>
)
