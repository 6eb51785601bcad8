import type { ReactNode } from 'react'
import { TapArea } from './TapArea'
import { Text } from './Text'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

type ActionPanelProps = { icon: ReactNode; label: string; tone: 'blue' | 'red'; disabled?: boolean; onPress: () => void }

export const ActionPanel = ({ icon, label, tone, disabled = false, onPress }: ActionPanelProps) => (
  <TapArea
    disabled={disabled}
    onPress={onPress}
    style={{
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      minHeight: 56,
      paddingHorizontal: 16,
      paddingVertical: 12,
      borderRadius: 20,
      backgroundColor: colors.accentTransparent[tone],
      opacity: disabled ? 0.4 : 1,
    }}
  >
    {icon}
    <Text {...typographyStyles.calloutEmphasized} color={tone === 'blue' ? '$accentBlue' : '$accentRed'} flexShrink={1}>
      {label}
    </Text>
  </TapArea>
)
