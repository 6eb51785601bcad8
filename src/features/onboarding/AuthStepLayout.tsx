import type { ReactNode } from 'react'
import { View } from 'react-native'
import { H1, Paragraph } from '@/ui'
import { AuthScreenLayout } from '@/ui/layout'
import { spacingTokens, typographyStyles } from '@/ui/tokens'

type AuthStepLayoutProps = {
  /** Stands in a row above the title. */
  header?: ReactNode
  title: string
  subtitle: string
  children?: ReactNode
  /** Stays at the bottom, above the keyboard. */
  footer: ReactNode
}

/** The frame of a step that asks one question. */
export function AuthStepLayout({ header, title, subtitle, children, footer }: AuthStepLayoutProps) {
  return (
    <AuthScreenLayout>
      <View style={{ flex: 1, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: spacingTokens.footerBottomGap }}>
        {header ? <View style={{ width: '100%', height: 56, justifyContent: 'center' }}>{header}</View> : null}
        <View style={{ gap: 8 }}>
          <H1 {...typographyStyles.lTitleEmphasized} color="$textPrimary">
            {title}
          </H1>
          <Paragraph {...typographyStyles.subheadlineRegular} color="$textSecondary">
            {subtitle}
          </Paragraph>
        </View>
        {children}
        <View style={{ flex: 1, justifyContent: 'flex-end' }}>{footer}</View>
      </View>
    </AuthScreenLayout>
  )
}
