/*
 * Shows a card's total and number, and lets the person rename or delete it. One `step` decides
 * which of the two overlays, the name drawer or the delete alert, stands over the details. The
 * drawer changes no card itself: it passes a renamed copy to `onCardChange` or calls `onDelete`,
 * and the new title comes back through the `card` prop.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CardIcon, CardNetworkBadge } from '@/features/recipients/avatar'
import { useTranslation } from '@/i18n'
import { TrashIcon } from '@/icons'
import { formatCompactCardNumber, formatMoneyAmount } from '@/money'
import { ActionPanel, AlertModal, BottomDrawer, DetailsStatGroup, DetailsStatRow, NameDrawer, TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import type { DepositCard } from '../../methods/deposit-session'
import { applyDepositCardCustomName, getDepositCardTitle } from './deposit-card'

/**
 * The parent owns both the card and `open`. `onCardChange` gets a whole card and not just the
 * name, so it can be stored as it is.
 */
type DepositCardDetailsDrawerProps = {
  card: DepositCard
  /** Of the card's total. */
  currencyCode: string
  open: boolean
  onOpenChange: (open: boolean) => void
  onCardChange: (card: DepositCard) => void
  onDelete: () => void
}

export function DepositCardDetailsDrawer({ card, currencyCode, open, onOpenChange, onCardChange, onDelete }: DepositCardDetailsDrawerProps) {
  const { t } = useTranslation()
  // A single value rather than two flags, so renaming and deleting can't be open together.
  const [step, setStep] = useState<'details' | 'rename' | 'deleteConfirm'>('details')
  // A draft apart from the card: typing alters nothing until it is saved.
  const [name, setName] = useState('')
  // Set while rendering, so React renders again at once with the new step. The check on `step`
  // ends that after one round. Without the reset, a drawer closed while renaming would open again
  // on the name field.
  if (!open && step !== 'details') setStep('details')

  // The custom name, or else the short number. The delete alert names the card by it too.
  const title = getDepositCardTitle(card)
  // Also serves as the alert's `onOpenChange`. It ignores the value passed, so whatever the alert
  // reports leads back to the details.
  const showDetails = () => setStep('details')
  return (
    <BottomDrawer
      fitContent
      name={title}
      open={open}
      onOpenChange={onOpenChange}
      hero={
        <View style={{ width: '100%', alignItems: 'center', gap: 12, paddingBottom: 8 }}>
          <CardIcon network={card.network} size={72} />
          <View style={{ width: '100%', alignItems: 'center', gap: 4 }}>
            <Text {...typographyStyles.title2Emphasized} color="$textPrimary" textAlign="center" numberOfLines={2} role="heading">
              {title}
            </Text>
            <TapArea
              onPress={() => {
                // Filled at each opening, so a draft given up earlier does not come back. A card
                // without a name starts blank.
                setName(card.customName ?? '')
                setStep('rename')
              }}
              style={{ paddingVertical: 4, paddingHorizontal: 12 }}
            >
              <Text {...typographyStyles.subheadlineMedium} color="$accentBlue">
                {t('deposit.cardDetails.changeName')}
              </Text>
            </TapArea>
          </View>
        </View>
      }
      overlay={
        <>
          <NameDrawer
            open={open && step === 'rename'}
            title={t('deposit.cardDetails.renameTitle')}
            label={t('deposit.cardDetails.nameLabel')}
            placeholder={t('deposit.cardDetails.namePlaceholder')}
            saveLabel={t('deposit.cardDetails.save')}
            name={name}
            onNameChange={setName}
            onClose={showDetails}
            onSave={() => {
              // The name is trimmed on the way: ' Holiday ' is kept as 'Holiday'. Blank text
              // removes the name, and the title falls back to the number.
              onCardChange(applyDepositCardCustomName(card, name))
              showDetails()
            }}
          />
          <AlertModal
            open={open && step === 'deleteConfirm'}
            onOpenChange={showDetails}
            heading={t('deposit.cardDetails.deleteConfirmTitle')}
            bodyI18nKey="deposit.cardDetails.deleteConfirmBody"
            bodyI18nValues={{ name: title }}
            primary={{
              label: t('deposit.cardDetails.deleteConfirmAction'),
              onPress: () => {
                // Asks to close before deleting, as `onDelete` may take the whole screen away.
                // Closing also puts `step` back to the details, by the check above.
                onOpenChange(false)
                onDelete()
              },
            }}
            secondary={{ label: t('deposit.cardDetails.cancel'), onPress: showDetails }}
          />
        </>
      }
    >
      <View style={{ gap: 16 }}>
        <DetailsStatGroup>
          <DetailsStatRow label={t('deposit.cardDetails.totalDeposits')} value={formatMoneyAmount(card.totalDeposits, currencyCode)} />
          <DetailsStatRow
            label={t('deposit.cardDetails.card')}
            value=""
            trailing={
              <>
                <CardNetworkBadge network={card.network} size={16} />
                <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" flexShrink={1} textAlign="right" numberOfLines={1}>
                  {formatCompactCardNumber(card.lastFour)}
                </Text>
              </>
            }
          />
        </DetailsStatGroup>
        <ActionPanel
          icon={<TrashIcon size={24} color={colors.accent.red} />}
          tone="red"
          label={t('deposit.cardDetails.deleteCard')}
          onPress={() => setStep('deleteConfirm')}
        />
      </View>
    </BottomDrawer>
  )
}
