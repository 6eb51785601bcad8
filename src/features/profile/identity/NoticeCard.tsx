/*
 * Draws a centred card with a warning icon, a title, a body and one button. The card decides
 * nothing itself: the caller says whether it is urgent, supplies texts that are already
 * translated, and handles the press. Deadline and hint are optional and take up no room when they
 * are missing.
 */
import { StyleSheet, View } from 'react-native'
import { WarningIcon } from '@/icons'
import { Button, Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { colors, typographyStyles } from '@/ui/tokens'

type NoticeCardProps = {
  title: string
  body: string
  /**
   * Ready text, not a date. Left out or empty, the pill around it is not drawn either.
   */
  deadline?: string
  urgent: boolean
  hint?: string
  cta: string
  onPress: () => void
}

/** Something that the person has to see to. */
export function NoticeCard({ title, body, deadline, urgent, hint, cta, onPress }: NoticeCardProps) {
  // One tone colours the disc, the icon and the deadline pill, so they cannot disagree. It is used
  // as a key in both accent palettes, so a new tone has to exist in each.
  const tone = urgent ? 'red' : 'yellow'
  return (
    <View style={styles.card}>
      <Disc size={44} color={colors.accentTransparent[tone]}>
        <WarningIcon size={22} color={colors.accent[tone]} />
      </Disc>
      <View style={{ gap: 6 }}>
        <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" textAlign="center">
          {title}
        </Text>
        <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center">
          {body}
        </Text>
      </View>
      {deadline ? (
        <View style={[styles.deadline, { backgroundColor: colors.accentTransparent[tone] }]}>
          <Text {...typographyStyles.footnoteEmphasized} color={colors.accent[tone]}>
            {deadline}
          </Text>
        </View>
      ) : null}
      {hint ? (
        <Text {...typographyStyles.footnoteRegular} color="$textTertiary" textAlign="center">
          {hint}
        </Text>
      ) : null}
      <View style={{ alignItems: 'center' }}>
        <Button size="small" onPress={onPress}>
          {cta}
        </Button>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 20,
    paddingBottom: 16,
    borderRadius: 20,
    backgroundColor: colors.surface.pressed,
  },
  deadline: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 100 },
})
