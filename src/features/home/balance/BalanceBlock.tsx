/*
 * Draws a balance under its title, with a loading look until it is known and a note for what could
 * not be read. With a press handler the title becomes a pill and the block takes a fixed height;
 * without one the title is plain text and the height follows the content.
 */
import { StyleSheet, View } from 'react-native'
import type { MissingMoney } from '@/features/portfolio'
import { useTranslation } from '@/i18n'
import { ChevronDownIcon } from '@/icons'
import { BalanceAmount, MissingPart, TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { BALANCE_PILL_GAP, BALANCE_PILL_HEIGHT, HOME_TOP_SLOT_GAP, HOME_TOP_SLOT_HEIGHT } from '../slots'
import type { HomeBalance } from './use-balance'

type BalanceBlockProps = {
  /** Null: not known yet. */
  balance: HomeBalance | null
  /**
   * Absent when nothing is missing. Otherwise it is the last part of a translation key, so each
   * value needs its text.
   */
  missing?: MissingMoney
  onPress?: () => void
}

/**
 * The balance and the note do not exclude each other: a total can be null and loading while the
 * note says that the wallet is missing.
 */
export function BalanceBlock({ balance, missing, onPress }: BalanceBlockProps) {
  const { t } = useTranslation()
  const title = t('home.totalBalance')
  const label = (
    <Text {...typographyStyles.subheadlineMedium} color="$textSecondary" numberOfLines={1}>
      {title}
    </Text>
  )
  return (
    <View style={[styles.block, onPress ? styles.slot : styles.plain]}>
      {onPress ? (
        <TapArea pressedOpacity={0.8} onPress={onPress} accessibilityLabel={title} style={styles.pill}>
          {label}
          <ChevronDownIcon size={16} color={colors.text.secondary} />
        </TapArea>
      ) : (
        label
      )}
      <BalanceAmount amount={balance?.amount} currency={balance?.currency ?? ''} isLoading={!balance} />
      {missing && (
        <View style={styles.missing}>
          <MissingPart text={t(`portfolio.missing.${missing}`)} />
        </View>
      )}
    </View>
  )
}

/**
 * Half the pill's height as its radius keeps the ends round when the height changes.
 */
const styles = StyleSheet.create({
  block: { width: '100%', alignItems: 'center', paddingHorizontal: 16 },
  slot: { height: HOME_TOP_SLOT_HEIGHT, gap: BALANCE_PILL_GAP, justifyContent: 'center' },
  plain: { gap: HOME_TOP_SLOT_GAP },
  /** In the gap that follows, so that nothing moves. */
  missing: { position: 'absolute', top: '100%', left: 0, right: 0, marginTop: 1 },
  pill: {
    height: BALANCE_PILL_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: BALANCE_PILL_HEIGHT / 2,
    backgroundColor: colors.surface.transparent,
  },
})
