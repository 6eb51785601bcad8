/*
 * Shows a person's passkeys and lets them add or remove one. The list, the right to add and the
 * running of changes come from hooks; the screen itself holds which dialog is open and what that
 * dialog speaks of. Pressing a row leads to a refusal or a question, and confirming the question
 * starts the removal. The outcomes of adding and removing go through one handler that picks the
 * next dialog, while failures go to the toast.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { readFailedAgain } from '@/api'
import { useDynamicErrorToast } from '@/failures'
import { useTranslation } from '@/i18n'
import { KeyIcon, PasskeyIcon } from '@/icons'
import { AlertModal, Button, EmptyState, MissingPart, Text, Toast } from '@/ui'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { canRemovePasskey, useAuthenticatedUser } from '@/wallet'
import { ProfileTopicScreen } from '../frame'
import { PasskeyRows, PasskeyRowsSkeleton } from './PasskeyRows'
import { useCanAddPasskey } from './use-can-add-passkey'
import { usePasskeyChanges } from './use-passkey-changes'
import { usePasskeys } from './use-passkeys'

/**
 * One value names the open dialog, so two can't be open at once; undefined means none.
 */
type Dialog = 'refused' | 'confirm' | 'success'

export function ProfileBackupAccessScreen({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation()
  const user = useAuthenticatedUser()
  const { passkeys, isLoading, isMissing } = usePasskeys()
  // canAdd can be false without a reason, as while the list is unknown on a device that supports
  // passkeys. The button is then disabled with no text above it.
  const { canAdd, blockedReason } = useCanAddPasskey()
  const { isBusy, add, remove } = usePasskeyChanges()
  const { showError, visible, message, icon, tone } = useDynamicErrorToast()
  const [dialog, setDialog] = useState<Dialog>()
  // These outlast their dialogs, which still show them while they leave.
  const [chosenId, setChosenId] = useState('')
  const [change, setChange] = useState<'added' | 'removed'>('added')

  // Judges by the list as it was last read, which may be out of date. remove() reads the user and
  // the list again and can still answer 'refused' after the question was shown. While the user is
  // unknown, the press is refused at once.
  const choose = (id: string) => {
    setChosenId(id)
    setDialog(user && canRemovePasskey(user, passkeys.length) ? 'confirm' : 'refused')
  }
  // Takes what add() and remove() resolve to. Undefined means that nothing was done, as when
  // another change is still running, and leaves the dialogs as they are. 'refused' replaces the
  // open question with the refusal. A removal that fails does not come here, so its question stays
  // open.
  const finish = (outcome?: 'added' | 'removed' | 'refused') => {
    if (outcome === 'refused') return setDialog('refused')
    if (!outcome) return
    setChange(outcome)
    setDialog('success')
  }
  const close = () => setDialog(undefined)

  return (
    <>
      <ProfileTopicScreen
        onBack={onBack}
        icon={<KeyIcon size={28} />}
        iconBackgroundColor={colors.accent.indigo}
        title={t('profile.backupAccess.title')}
        subtitle={t('profile.backupAccess.subtitle')}
        footer={
          <View style={{ gap: spacingTokens.itemGap }}>
            {blockedReason ? (
              <Text {...typographyStyles.footnoteRegular} color="$textTertiary" textAlign="center">
                {blockedReason}
              </Text>
            ) : null}
            <Button fullWidth disabled={!canAdd} loading={isBusy} onPress={() => void add().then(finish, showError)}>
              {t('profile.backupAccess.addPasskey')}
            </Button>
          </View>
        }
      >
        {isLoading && <PasskeyRowsSkeleton />}
        {isMissing && <MissingPart text={t('profile.backupAccess.missing')} onTryAgain={() => void readFailedAgain()} />}
        {!isLoading && passkeys.length > 0 && <PasskeyRows passkeys={passkeys} onPress={choose} />}
        {!isLoading && passkeys.length === 0 && (
          <EmptyState
            icon={<PasskeyIcon size={40} color={colors.text.muted} />}
            title={t('profile.backupAccess.emptyTitle')}
            description={t('profile.backupAccess.emptyDescription')}
            descriptionGap={0}
          />
        )}
      </ProfileTopicScreen>

      <AlertModal
        open={dialog === 'refused'}
        onOpenChange={close}
        tone="info"
        heading={t('profile.backupAccess.removeBlockedTitle')}
        body={t('profile.backupAccess.removeBlockedBody')}
        primary={{ label: t('profile.common.done'), onPress: close }}
      />
      <AlertModal
        open={dialog === 'confirm'}
        onOpenChange={() => isBusy || close()}
        tone="destructive"
        heading={t('profile.backupAccess.removeTitle')}
        body={t('profile.backupAccess.removeBody')}
        primary={{ label: t('profile.backupAccess.removeConfirm'), loading: isBusy, onPress: () => void remove(chosenId).then(finish, showError) }}
        secondary={{ label: t('profile.common.cancel'), onPress: close }}
      />
      <AlertModal
        open={dialog === 'success'}
        onOpenChange={close}
        tone="success"
        heading={t('profile.common.success')}
        body={t(change === 'added' ? 'profile.backupAccess.addSuccessBody' : 'profile.backupAccess.removeSuccessBody')}
        primary={{ label: t('profile.common.done'), onPress: close }}
      />
      <Toast {...{ visible, message, icon, tone }} />
    </>
  )
}
