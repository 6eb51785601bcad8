/*
 * Draws the rows to press for one card, and a separate prompt to set its PIN. Neither component
 * holds state or changes the card: `status` and `locked` choose the rows, and presses go to
 * callbacks from the parent. A card that is not activated has an activation row in place of
 * details and blocking, and a locked card has no row for details. Settings can be reached in each
 * case.
 */
import { useTranslation } from '@/i18n'
import { CheckIcon, EyeIcon, EyeOffIcon, GearIcon, LockIcon, PinCodeIcon, UnlockIcon, type IconComponent } from '@/icons'
import { IconTile, SettingsRow, SettingsSectionCard } from '@/ui/settings'
import { colors } from '@/ui/tokens'
import type { CardModel } from '../card-model'

const tile = (Icon: IconComponent) => <IconTile Icon={Icon} backgroundColor={colors.surface.transparent} />

export function PinPrompt({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <SettingsSectionCard>
      <SettingsRow
        icon={<IconTile Icon={PinCodeIcon} backgroundColor={colors.accent.blue} />}
        title={t('cards.setPin.promptTitle')}
        subtitle={t('cards.setPin.promptBody')}
        subtitleLines={2}
        onPress={onPress}
      />
    </SettingsSectionCard>
  )
}

/**
 * `onTurn` and `onToggleBlock` do not say which way to go. The same callback serves show and hide,
 * or block and unblock, so the parent must work out the direction from the state it passed in.
 */
type CardActionsProps = {
  card: CardModel
  isRevealed: boolean
  /**
   * Disables the activation row, so that it takes no second press while the first is under way.
   */
  isActivating: boolean
  onActivate: () => void
  onTurn: () => void
  onToggleBlock: () => void
  onSettings: () => void
}

export function CardActions({ card: { status, locked, last4 }, isRevealed, isActivating, onActivate, onTurn, onToggleBlock, onSettings }: CardActionsProps) {
  const { t } = useTranslation()
  return (
    <SettingsSectionCard>
      {status === 'notActivated' ? (
        <SettingsRow
          icon={tile(CheckIcon)}
          title={t('cards.activate.title')}
          subtitle={t('cards.activate.subtitle', { lastFour: last4 })}
          subtitleLines={2}
          trailing="none"
          disabled={isActivating}
          onPress={onActivate}
        />
      ) : (
        <>
          {!locked && (
            <SettingsRow
              icon={tile(isRevealed ? EyeOffIcon : EyeIcon)}
              title={t(isRevealed ? 'cards.hideDetails' : 'cards.showDetails')}
              subtitle={t('cards.detailsSubtitle')}
              trailing="none"
              onPress={onTurn}
            />
          )}
          <SettingsRow
            icon={tile(locked ? UnlockIcon : LockIcon)}
            title={t(locked ? 'cards.unblockCard' : 'cards.blockCard')}
            subtitle={t(locked ? 'cards.unblockSubtitle' : 'cards.blockSubtitle')}
            trailing="none"
            onPress={onToggleBlock}
          />
        </>
      )}
      <SettingsRow icon={tile(GearIcon)} title={t('cards.settings')} subtitle={t('cards.settingsSubtitle')} onPress={onSettings} />
    </SettingsSectionCard>
  )
}
