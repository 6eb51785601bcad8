/*
 * Draws a full-width, centred column: an icon on a 56-unit coloured tile, then a title and a
 * subtitle 4 units apart. It keeps no state and shows its props as they come.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { H1, Paragraph } from '@/ui'
import { IconTile } from '@/ui/settings'
import { typographyStyles } from '@/ui/tokens'

/**
 * ProfileTopicScreen extends this type and spreads what it does not use itself, so a prop added
 * here becomes a prop of that page too.
 */
export type ProfileIconHeaderProps = {
  /** 28 units large. */
  icon: ReactNode
  iconBackgroundColor: string
  title: string
  subtitle: string
}

/** The head of a page that does one thing. */
export const ProfileIconHeader = ({ icon, iconBackgroundColor, title, subtitle }: ProfileIconHeaderProps) => (
  <View style={{ width: '100%', alignItems: 'center', gap: 16 }}>
    <IconTile size={56} backgroundColor={iconBackgroundColor}>
      {icon}
    </IconTile>
    <View style={{ width: '100%', gap: 4 }}>
      <H1 {...typographyStyles.title1Emphasized} color="$textPrimary" textAlign="center">
        {title}
      </H1>
      <Paragraph {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
        {subtitle}
      </Paragraph>
    </View>
  </View>
)
