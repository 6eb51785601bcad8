import { View } from 'react-native'
import { H1, Paragraph } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

/** What a step asks for. */
export const StepHeading = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View style={{ gap: 8 }}>
    <H1 {...typographyStyles.lTitleEmphasized} color="$textPrimary">
      {title}
    </H1>
    <Paragraph {...typographyStyles.subheadlineRegular} color="$textSecondary">
      {subtitle}
    </Paragraph>
  </View>
)
