/*
 * Holds the two pieces that home shows while the offer of another card is in front: a title with
 * its subtitle, and the button that opens a card. Neither keeps state, and the press goes straight
 * to the caller.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import { HOME_TOP_SLOT_GAP, HOME_TOP_SLOT_HEIGHT, QUICK_ACTIONS_SLOT_HEIGHT } from '../slots'

/** In the balance's place while the offer of another card is in front. */
export function NewCardHeader() {
  const { t } = useTranslation()
  return (
    <View style={styles.header}>
      <Text {...typographyStyles.lTitleEmphasized} color="$textPrimary" textAlign="center">
        {t('home.newCardTitle')}
      </Text>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.8}>
        {t('home.newCardSubtitle')}
      </Text>
    </View>
  )
}

/** In the place of the quick actions meanwhile. */
export function OpenCardAction({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={styles.action}>
      <Button fullWidth onPress={onPress}>
        {t('home.openCard')}
      </Button>
    </View>
  )
}

/**
 * Both heights are fixed and come from the shared slots. The quick actions use the same slot
 * height, so exchanging them for the button does not move what lies below.
 */
const styles = StyleSheet.create({
  header: { height: HOME_TOP_SLOT_HEIGHT, gap: HOME_TOP_SLOT_GAP, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  action: { height: QUICK_ACTIONS_SLOT_HEIGHT, paddingHorizontal: 24, alignItems: 'center', justifyContent: 'center' },
})
