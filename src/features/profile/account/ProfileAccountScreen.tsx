/*
 * Draws the account page as three cards: who the person is, how the identity checks stand, and the
 * ways out. The first two read their own data through hooks, so the page takes nothing but actions
 * and hands them down. Log-out and closing keep their progress in their own rows.
 */
import { View } from 'react-native'
import { useDueKycStatus, useKycStatus } from '@/api'
import { codeText, useTranslation } from '@/i18n'
import { AtTagIcon, EmailIcon, IdentityIcon, PhoneIcon, PreferredNameIcon } from '@/icons'
import { PHONE_DISABLED, ULVERA_TAG_CHANGE_ENABLED } from '@/platform/feature-flags'
import { SettingsSectionCard } from '@/ui/settings'
import { colors, spacingTokens } from '@/ui/tokens'
import { ProfileRow, ProfileScreenLayout, type ProfileRowProps } from '../frame'
import { useAccountTexts } from '../record'
import { bankCheckStatus } from './bank-check-status'
import { CloseAccountRow } from './CloseAccountRow'
import { LogOutRow } from './LogOutRow'

type IdentityActions = Record<'onPreferredNamePress' | 'onUlveraTagPress' | 'onPhonePress' | 'onEmailPress', () => void>
type CheckActions = Record<'onKycPress' | 'onDueKycPress', () => void>
type ProfileAccountScreenProps = IdentityActions &
  CheckActions & {
    onBack: () => void
    /** A rejection is told, and the person can try again. */
    onSignOut: () => Promise<void>
    /** A rejection is told, and the person can try again. */
    onCloseAccount: () => Promise<void>
  }

/**
 * What is not named here stays together in actions. Both cards get all of it and pick out their
 * own handlers.
 */
export function ProfileAccountScreen({ onBack, onSignOut, onCloseAccount, ...actions }: ProfileAccountScreenProps) {
  const { t } = useTranslation()
  return (
    <ProfileScreenLayout title={t('profile.account.title')} onBack={onBack}>
      <View style={{ padding: spacingTokens.screenPadding, paddingBottom: 0, gap: 16 }}>
        <IdentityCard {...actions} />
        <ChecksCard {...actions} />
        <SettingsSectionCard>
          <LogOutRow onSignOut={onSignOut} />
          <CloseAccountRow onCloseAccount={onCloseAccount} />
        </SettingsSectionCard>
      </View>
    </ProfileScreenLayout>
  )
}

function IdentityCard({ onPreferredNamePress, onUlveraTagPress, onPhonePress, onEmailPress }: IdentityActions) {
  const { t } = useTranslation()
  const { preferredName, handle, phone, email } = useAccountTexts()
  // The name is also the end of the translation key, so a new row needs its text under
  // profile.account. With its flag off, the tag row still shows the tag but gets no handler,
  // whereas the phone row is left out altogether.
  const row = (name: 'preferredName' | 'ulveraTag' | 'phone' | 'email', icon: ProfileRowProps['icon'], value: string | null, onPress?: () => void) => (
    <ProfileRow icon={icon} iconBackgroundColor={colors.accent.blue} title={t(`profile.account.${name}`)} trailing="labelOverValue" value={value} onPress={onPress} />
  )
  return (
    <SettingsSectionCard>
      {row('preferredName', PreferredNameIcon, preferredName, onPreferredNamePress)}
      {row('ulveraTag', AtTagIcon, handle, ULVERA_TAG_CHANGE_ENABLED ? onUlveraTagPress : undefined)}
      {!PHONE_DISABLED && row('phone', PhoneIcon, phone, onPhonePress)}
      {row('email', EmailIcon, email, onEmailPress)}
    </SettingsSectionCard>
  )
}

/**
 * The card's status is shown as it comes. Bank transfers also depend on single requests, so their
 * record goes through bankCheckStatus first: an approved record with a request in progress shows
 * as pending.
 */
function ChecksCard({ onKycPress, onDueKycPress }: CheckActions) {
  const { t } = useTranslation()
  const { data: cardCheck } = useKycStatus()
  const { data: bankCheck } = useDueKycStatus()
  // No status means that the record is not there yet or could not be read. The value is then null,
  // so that nobody is told to begin a check they may have passed.
  const row = (name: 'kycTitle' | 'kycDueTitle', status: ReturnType<typeof bankCheckStatus> | undefined, onPress: () => void) => (
    <ProfileRow
      icon={IdentityIcon}
      iconBackgroundColor={colors.accent.green}
      title={t(`profile.account.${name}`)}
      value={status ? codeText(t, 'profile.kyc.status', status, '') : null}
      onPress={onPress}
    />
  )
  return (
    <SettingsSectionCard>
      {row('kycTitle', cardCheck?.status, onKycPress)}
      {row('kycDueTitle', bankCheck && bankCheckStatus(bankCheck), onDueKycPress)}
    </SettingsSectionCard>
  )
}
