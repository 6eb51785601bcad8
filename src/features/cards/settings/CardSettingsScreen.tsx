/*
 * Lists what can be done with a card and starts closing it. Three rows only call the page's
 * callbacks. The fourth puts a copy of the card and its last money into `toClose`, which opens
 * `CloseCardSheets`; that component does the work and reports back through `onClose`,
 * `onRemoveFunds` and `onDone`.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon, LimitIcon, PinCodeIcon, SadIcon, type IconComponent } from '@/icons'
import { useLastGiven } from '@/ui/hooks'
import { AppScreenShell } from '@/ui/layout'
import { IconTile, SettingsRow, SettingsSection } from '@/ui/settings'
import { colors, spacingTokens } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCard } from '../use-cards'
import { CloseCardSheets } from './CloseCardSheets'

type CardSettingsScreenProps = {
  cardId: string
  /** The last card not before it is known what money lies behind it. */
  canClose: boolean
  /** Nobody could reach it without this card. In the main currency. */
  lastMoney?: string
  onBack: () => void
  onSpendingLimit: () => void
  onChangePin: () => void
  onStatement: () => void
  onRemoveFunds: () => void
  onCardClosed: () => void
}

/**
 * `pages` gathers the callbacks that are handed to rows unchanged.
 */
export function CardSettingsScreen({ cardId, canClose, lastMoney, onBack, onRemoveFunds, onCardClosed, ...pages }: CardSettingsScreenProps) {
  const { t } = useTranslation()
  const { card } = useCard(cardId)
  // As it was when somebody asked to close it: a card that changes meanwhile would move the buttons under the finger.
  const [toClose, setToClose] = useState<{ card: CardModel; lastMoney?: string }>()
  // Keeps the sheets mounted after `toClose` is cleared. They call `onClose` when locking or
  // closing has ended, and only then is their message of success to be read; rendered from
  // `toClose`, it would vanish with the question.
  const shownToClose = useLastGiven(toClose)
  // `name` picks both texts: "changePin" reads `changePin` and `changePinSubtitle`, so a new row
  // needs two translations. A row without `onPress` is disabled, which is how `canClose` switches
  // off the last one. If the card has not been found, pressing that row does nothing.
  const row = (name: 'spendingLimit' | 'changePin' | 'statement' | 'closeCard', Icon: IconComponent, color: 'blue' | 'green' | 'red', onPress?: () => void) => (
    <SettingsRow
      icon={<IconTile Icon={Icon} backgroundColor={colors.accent[color]} />}
      title={t(`cards.settingsScreen.${name}`)}
      subtitle={t(`cards.settingsScreen.${name}Subtitle`)}
      subtitleLines={2}
      onPress={onPress}
      disabled={!onPress}
    />
  )
  return (
    <>
      <AppScreenShell title={t('cards.settingsScreen.title')} onBack={onBack}>
        <View style={{ gap: 24, paddingTop: 16, paddingHorizontal: spacingTokens.screenPadding }}>
          <SettingsSection title={t('cards.settingsScreen.securityLabel')}>
            {row('spendingLimit', LimitIcon, 'blue', pages.onSpendingLimit)}
            {row('changePin', PinCodeIcon, 'blue', pages.onChangePin)}
          </SettingsSection>
          <SettingsSection title={t('cards.settingsScreen.generalLabel')}>
            {row('statement', DocIcon, 'green', pages.onStatement)}
            {row('closeCard', SadIcon, 'red', canClose ? () => card && setToClose({ card, lastMoney }) : undefined)}
          </SettingsSection>
        </View>
      </AppScreenShell>
      {shownToClose && (
        <CloseCardSheets {...shownToClose} open={toClose !== undefined} onClose={() => setToClose(undefined)} onRemoveFunds={onRemoveFunds} onDone={onCardClosed} />
      )}
    </>
  )
}
