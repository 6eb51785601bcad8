/*
 * Draws a card with an icon tile above a title and a subtitle, and a row that sets such cards side
 * by side. The card is a tap area or a plain view, depending on whether it got `onPress`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { TapArea, Text } from '@/ui'
import { IconTile } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'

type ProfileActionCardProps = {
  icon: ReactNode
  iconBackgroundColor: string
  title: string
  subtitle: string
  /** Without it the card only tells something. */
  onPress?: () => void
}

export function ProfileActionCard({ icon, iconBackgroundColor, title, subtitle, onPress }: ProfileActionCardProps) {
  // Built once for both variants, so they cannot drift apart.
  const content = (
    <>
      <IconTile backgroundColor={iconBackgroundColor}>{icon}</IconTile>
      <View>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
          {title}
        </Text>
        <Text {...typographyStyles.footnoteMedium} color="$textTertiary">
          {subtitle}
        </Text>
      </View>
    </>
  )
  return onPress ? (
    <TapArea onPress={onPress} style={styles.card}>
      {content}
    </TapArea>
  ) : (
    <View style={styles.card}>{content}</View>
  )
}

/** The cards share its width. */
export const ProfileActionCardsRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>

/**
 * `flex: 1` with `minWidth: 0` shares the width evenly, whatever the length of the titles. In a
 * row 328 wide, two cards get (328 − 8) / 2 = 160 each.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  card: { flex: 1, minWidth: 0, gap: 12, padding: 12, borderRadius: 24, backgroundColor: colors.surface.secondary },
})
