import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { DocIcon, LimitIcon, PinCodeIcon, SadIcon, type IconComponent } from '@/icons'
import { AppScreenShell } from '@/ui/layout'
import { IconTile, SettingsRow, SettingsSection } from '@/ui/settings'
import { colors, spacingTokens } from '@/ui/tokens'
import type { CardModel } from '../card-model'
import { useCard } from '../use-cards'
import { CloseCardSheets } from './CloseCardSheets'

type CardSettingsScreenProps = {
  cardId: string
  onBack: () => void
  onSpendingLimit: () => void
  onChangePin: () => void
  onStatement: () => void
  onCardClosed: () => void
}

const tile = (Icon: IconComponent, color: string): ReactNode => (
  <IconTile backgroundColor={color}>
    <Icon size={20} color={colors.text.primary} />
  </IconTile>
)

export function CardSettingsScreen({ cardId, onBack, onSpendingLimit, onChangePin, onStatement, onCardClosed }: CardSettingsScreenProps) {
  const { t } = useTranslation()
  const { card } = useCard(cardId)
  // As it was when somebody asked to close it: a card that changes meanwhile would move the buttons under the finger.
  const [toClose, setToClose] = useState<CardModel>()
  const [isAsking, setAsking] = useState(false)
  const askToClose = () => {
    setToClose(card)
    setAsking(card !== undefined)
  }
  return (
    <>
      <AppScreenShell title={t('cards.settingsScreen.title')} onBack={onBack}>
        <View style={{ gap: 24, paddingTop: 16, paddingHorizontal: spacingTokens.screenPadding }}>
          <SettingsSection title={t('cards.settingsScreen.securityLabel')}>
            <SettingsRow
              icon={tile(LimitIcon, colors.accent.blue)}
              title={t('cards.settingsScreen.spendingLimit')}
              subtitle={t('cards.settingsScreen.spendingLimitSubtitle')}
              onPress={onSpendingLimit}
            />
            <SettingsRow
              icon={tile(PinCodeIcon, colors.accent.blue)}
              title={t('cards.settingsScreen.changePin')}
              subtitle={t('cards.settingsScreen.changePinSubtitle')}
              onPress={onChangePin}
            />
          </SettingsSection>
          <SettingsSection title={t('cards.settingsScreen.generalLabel')}>
            <SettingsRow
              icon={tile(DocIcon, colors.accent.green)}
              title={t('cards.settingsScreen.statement')}
              subtitle={t('cards.settingsScreen.statementSubtitle')}
              onPress={onStatement}
            />
            <SettingsRow
              icon={tile(SadIcon, colors.accent.red)}
              title={t('cards.settingsScreen.closeCard')}
              subtitle={t('cards.settingsScreen.closeCardSubtitle')}
              onPress={askToClose}
            />
          </SettingsSection>
        </View>
      </AppScreenShell>
      {toClose && <CloseCardSheets card={toClose} open={isAsking} onOpenChange={setAsking} onDone={onCardClosed} />}
    </>
  )
}
