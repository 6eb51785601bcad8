/*
 * Draws the spending balance under its title, with the ways to change it beneath. One flag decides
 * which controls stand there: a single pill button to add funds, or a pair of round actions to add
 * and remove them. The same flag goes to `TouchShield` as text, so its value changes in the very
 * render that swaps the buttons.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { MinusIcon, PlusIcon } from '@/icons'
import { isZero } from '@/money'
import { BalanceAmount, Button, CIRCLE_ACTION_HEIGHT, CircleAction, Text, TouchShield } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

type CardSpendingBalanceProps = {
  /** In `currency`. */
  amount: string
  currency: string
  isLoading: boolean
  onAddFunds: () => void
  /** Absent: nothing can be taken out. */
  onRemoveFunds?: () => void
}

export function CardSpendingBalance({ amount, currency, isLoading, onAddFunds, onRemoveFunds }: CardSpendingBalanceProps) {
  const { t } = useTranslation()
  // Loading counts as empty whatever `amount` holds, because the caller passes an amount even
  // before there is a balance. A zero amount gives the one button; a loaded 25 gives the pair.
  const isEmpty = isLoading || isZero(amount)
  return (
    <View style={{ alignItems: 'center' }}>
      <Text {...typographyStyles.subheadlineMedium} color="$textSecondary" marginBottom={4}>
        {t('cards.spendingBalance')}
      </Text>
      <BalanceAmount amount={amount} currency={currency} isLoading={isLoading} />
      <View style={styles.actions}>
        {isEmpty ? (
          <Button size="xs" pill onPress={onAddFunds}>
            {t('cards.addFunds')}
          </Button>
        ) : (
          <>
            <View style={styles.action}>
              <CircleAction Icon={PlusIcon} label={t('cards.addFunds')} onPress={onAddFunds} />
            </View>
            <View style={styles.action}>
              <CircleAction Icon={MinusIcon} label={t('cards.removeFunds')} onPress={onRemoveFunds} />
            </View>
          </>
        )}
        <TouchShield since={String(isEmpty)} />
      </View>
    </View>
  )
}

/**
 * Each action is 114 wide, so the pair takes 228 and stands centred.
 */
const styles = StyleSheet.create({
  // One height for both, so that the cards stay where they are when the balance arrives.
  actions: { flexDirection: 'row', justifyContent: 'center', marginTop: 32, height: CIRCLE_ACTION_HEIGHT },
  action: { width: 114 },
})
