/*
 * Lays out the profile hub as one page: identity, action cards, groups of settings, help rows and
 * the version at the foot. It navigates nowhere itself; the ways out are callbacks from the
 * caller. ProfileScreen takes out the ones it hands on by name and spreads the others to Cards and
 * HelpSections, which pick what they need. Optional callbacks also decide what is shown, since an
 * entry without its callback is left out.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ContactIcon, DocIcon, GiftIcon, PercentIcon, QrCodeIcon, StudyIcon, SupportIcon, UlveraIcon, UserIcon } from '@/icons'
import { PHONE_DISABLED } from '@/platform/feature-flags'
import { app } from '@/platform/release'
import { Text, useSinglePress } from '@/ui'
import { AppHeaderCircleButton } from '@/ui/header-buttons'
import { SettingsSection } from '@/ui/settings'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { ProfileActionCard, ProfileActionCardsRow, ProfileRow, ProfileScreenLayout } from '../frame'
import { IdentitySection } from './IdentitySection'
import {
  AutoLockRow,
  BackupAccessRow,
  BiometricRow,
  FindByPhoneRow,
  LanguageRow,
  MainCurrencyRow,
  SearchVisibilityRow,
  type ProfileBiometricControl,
} from './settings-rows'

/**
 * The two referral callbacks are optional and work as switches: passing one makes its entry
 * appear. The others are required, so a caller that forgets one does not compile.
 */
type ProfileScreenProps = {
  onClose: () => void
  /**
   * Its available field decides whether the biometric row is drawn at all; the whole object is
   * then spread into that row.
   */
  biometric: ProfileBiometricControl
  onAccountPress: () => void
  onFaqPress: () => void
  onContactPress: () => void
  onLegalPress: () => void
  onLearningCenterPress: () => void
  onQrPress: () => void
  /**
   * Belongs to one row only, so it is taken out before the rest is spread to the cards and the
   * help rows.
   */
  onBackupAccessPress: () => void
  /** Only of referral partners. */
  onReferralPress?: () => void
  /** Only of those who approve payouts. */
  onReferralAdminPress?: () => void
}

/** The person's own page: how others see them, their settings, and the way to help. */
export function ProfileScreen({ onClose, biometric, onQrPress, onBackupAccessPress, ...actions }: ProfileScreenProps) {
  const { t } = useTranslation()
  // Only the QR button in the header gets its callback wrapped here; the cards and rows get theirs
  // as given.
  const openQr = useSinglePress(onQrPress)
  // Cards and HelpSections each receive all the remaining callbacks and ignore those they do not
  // name. FindByPhoneRow hangs on the same flag as the "privacy" question of the FAQ, so the two
  // come and go together. At the foot, a version or build that is null or undefined shows as a
  // dash, but an empty text would stay empty, since ?? does not replace it.
  return (
    <ProfileScreenLayout
      onClose={onClose}
      headerRight={
        <AppHeaderCircleButton accessibilityLabel={t('profile.qr.title')} onPress={openQr}>
          <QrCodeIcon size={20} />
        </AppHeaderCircleButton>
      }
    >
      <View style={{ padding: spacingTokens.screenPadding, paddingBottom: 0, gap: spacingTokens.sectionGap }}>
        <IdentitySection />
        <Cards {...actions} />
        {actions.onReferralAdminPress && (
          <SettingsSection title={t('profile.sections.administration')}>
            <ProfileRow
              icon={PercentIcon}
              iconBackgroundColor={colors.accent.pink}
              title={t('profile.referralAdmin.rowTitle')}
              subtitle={t('profile.referralAdmin.rowSubtitle')}
              onPress={actions.onReferralAdminPress}
            />
          </SettingsSection>
        )}
        <SettingsSection title={t('profile.sections.paymentsAssets')}>
          <MainCurrencyRow />
        </SettingsSection>
        <SettingsSection title={t('profile.sections.securityPrivacy')}>
          <BackupAccessRow onPress={onBackupAccessPress} />
          <SearchVisibilityRow />
          {!PHONE_DISABLED && <FindByPhoneRow />}
          {biometric.available && <BiometricRow {...biometric} />}
          <AutoLockRow />
        </SettingsSection>
        <SettingsSection title={t('profile.sections.userSettings')}>
          <LanguageRow />
        </SettingsSection>
        <HelpSections {...actions} />
        <Text {...typographyStyles.footnoteRegular} color="$textSecondary" textAlign="center">
          {t('profile.version.label', { version: app.version ?? '—', build: app.build ?? '—' })}
        </Text>
      </View>
    </ProfileScreenLayout>
  )
}

/**
 * The plan card gets no onPress and is therefore not a button, while the account card is one.
 * Through Pick, onReferralPress stays optional here as well.
 */
function Cards({ onAccountPress, onReferralPress }: Pick<ProfileScreenProps, 'onAccountPress' | 'onReferralPress'>) {
  const { t } = useTranslation()
  // The referral card has a row of its own, so the two cards above keep their places whether it is
  // there or not. The gap of 8 separates the two rows.
  return (
    <View style={{ gap: 8 }}>
      <ProfileActionCardsRow>
        <ProfileActionCard
          icon={<UlveraIcon size={20} />}
          iconBackgroundColor={colors.accent.blue}
          title={t('profile.plan.free.title')}
          subtitle={t('profile.plan.free.subtitle')}
        />
        <ProfileActionCard
          icon={<UserIcon size={20} />}
          iconBackgroundColor={colors.accent.blue}
          title={t('profile.accountCard.title')}
          subtitle={t('profile.accountCard.subtitle')}
          onPress={onAccountPress}
        />
      </ProfileActionCardsRow>
      {onReferralPress && (
        <ProfileActionCardsRow>
          <ProfileActionCard
            icon={<GiftIcon size={20} />}
            iconBackgroundColor={colors.accent.blue}
            title={t('profile.referralCard.title')}
            subtitle={t('profile.referralCard.subtitle')}
            onPress={onReferralPress}
          />
        </ProfileActionCardsRow>
      )}
    </View>
  )
}

/**
 * Picked from the screen's props, so a callback renamed there stops this from compiling until it
 * is renamed here too.
 */
type HelpActions = Pick<ProfileScreenProps, 'onFaqPress' | 'onLearningCenterPress' | 'onContactPress' | 'onLegalPress'>

function HelpSections({ onFaqPress, onLearningCenterPress, onContactPress, onLegalPress }: HelpActions) {
  const { t } = useTranslation()
  // Returns a fragment, so both sections are direct children of the page's View and get the same
  // sectionGap as the others. In a View of their own they would lose it between them.
  return (
    <>
      <SettingsSection title={t('profile.sections.support')}>
        <ProfileRow
          icon={SupportIcon}
          iconBackgroundColor={colors.accent.orange}
          title={t('profile.faq.rowTitle')}
          subtitle={t('profile.faq.rowSubtitle')}
          onPress={onFaqPress}
        />
        <ProfileRow
          icon={StudyIcon}
          iconBackgroundColor={colors.accent.orange}
          title={t('profile.learningCenter.rowTitle')}
          subtitle={t('profile.learningCenter.rowSubtitle')}
          onPress={onLearningCenterPress}
        />
        <ProfileRow
          icon={ContactIcon}
          iconBackgroundColor={colors.accent.orange}
          title={t('profile.contact.rowTitle')}
          subtitle={t('profile.contact.rowSubtitle')}
          onPress={onContactPress}
        />
      </SettingsSection>
      <SettingsSection title={t('profile.sections.legal')}>
        <ProfileRow
          icon={DocIcon}
          iconBackgroundColor={colors.accent.green}
          title={t('profile.legal.rowTitle')}
          subtitle={t('profile.legal.rowSubtitle')}
          onPress={onLegalPress}
        />
      </SettingsSection>
    </>
  )
}
