/*
 * Stacks an optional icon, the texts and an optional action in a centred column across the full
 * width.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Text } from './Text'
import { typographyStyles } from './tokens/text-styles'

type EmptyStateProps = {
  icon?: ReactNode
  title: string
  /**
   * An empty string counts as none, so no blank line remains.
   */
  description?: string
  /** Stands below the texts, usually a button. */
  action?: ReactNode
  pt?: number
  pb?: number
  /**
   * Lies between icon and texts, and counts twice above the action, which adds it again as a
   * margin: 12 puts the action 24 below the texts.
   */
  gap?: number
  /**
   * Between title and description only.
   */
  descriptionGap?: number
}

export function EmptyState({ icon, title, description, action, pt = 0, pb = 0, gap = 12, descriptionGap = 4 }: EmptyStateProps) {
  return (
    <View style={{ width: '100%', alignItems: 'center', justifyContent: 'center', paddingTop: pt, paddingBottom: pb, gap }}>
      {icon}
      <View style={{ alignItems: 'center', gap: descriptionGap }}>
        <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" textAlign="center">
          {title}
        </Text>
        {description ? (
          <Text {...typographyStyles.footnoteRegular} color="$textSecondary" textAlign="center">
            {description}
          </Text>
        ) : null}
      </View>
      {action ? <View style={{ width: '100%', flexDirection: 'row', justifyContent: 'center', marginTop: gap }}>{action}</View> : null}
    </View>
  )
}
