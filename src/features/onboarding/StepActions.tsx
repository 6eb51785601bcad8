import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

type StepActionsProps = {
  /** What to tell about the last press. */
  error: string | null
  children: ReactNode
}

/** The buttons that end a step. */
export const StepActions = ({ error, children }: StepActionsProps) => (
  <View style={{ width: '100%', gap: 12 }}>
    {error ? (
      <Text {...typographyStyles.subheadlineRegular} role="alert" color="$accentRed">
        {error}
      </Text>
    ) : null}
    {children}
  </View>
)
