/*
 * Draws one row with an icon, two texts and a small button; the button alone takes the press and
 * hands it to onPress.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CardIcon } from '@/icons'
import { Button, Text } from '@/ui'
import { IconTile } from '@/ui/settings'
import { colors, typographyStyles } from '@/ui/tokens'

/** The offer of a first card. */
export function GetCardRow({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  // The texts get the width that the icon and the button leave. The title stays on one line and
  // shrinks to 80 percent at the least, while the subtitle may wrap.
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <IconTile Icon={CardIcon} backgroundColor={colors.surface.transparent} />
        <View style={{ flex: 1 }}>
          <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.8}>
            {t('home.getCardTitle')}
          </Text>
          <Text {...typographyStyles.footnoteMedium} color="$textTertiary">
            {t('home.getCardSubtitle')}
          </Text>
        </View>
        <View>
          <Button size="xs" onPress={onPress}>
            {t('home.getCard')}
          </Button>
        </View>
      </View>
    </View>
  )
}

/**
 * The row's minimum of 64 includes its own padding. With 4 around it the card is at least 72 high.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, padding: 4, borderRadius: 24, backgroundColor: colors.surface.transparent },
  // It grows where a longer language needs more lines.
  row: { minHeight: 64, paddingHorizontal: 12, paddingVertical: 8, gap: 12, flexDirection: 'row', alignItems: 'center' },
})
