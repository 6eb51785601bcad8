/*
 * Ties single settings to rows that look alike. Rows with a drawer keep just its open flag
 * themselves and hand the drawer the current value and a setter. Rows with a switch pass the
 * wanted value straight to their handler. The settings themselves live in stores, hooks or the
 * parent, so a row can be unmounted without losing a choice.
 */
import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { DollarIcon, FaceIdIcon, FingerprintIcon, KeyIcon, LanguageIcon, LockIcon, PhoneIcon, SearchIcon } from '@/icons'
import { useMainCurrencyCode, useMainCurrencyStore } from '@/money/main-currency'
import type { BiometricUnlockState } from '@/session'
import { colors } from '@/ui/tokens'
import { ProfileRow } from '../frame'
import { usePasskeys } from '../passkeys/use-passkeys'
import { useProfileStore } from '../record'
import { ProfileAutoLockDrawer } from './ProfileAutoLockDrawer'
import { ProfileLanguageDrawer } from './ProfileLanguageDrawer'
import { ProfileMainCurrencyDrawer } from './ProfileMainCurrencyDrawer'
import { useSearchVisibility } from './use-search-visibility'

/**
 * The state's own toggle is swapped for a handler that is told the wanted value, which is what the
 * row's switch reports.
 */
export type ProfileBiometricControl = Omit<BiometricUnlockState, 'toggle'> & { onChange: (enabled: boolean) => void }

export function MainCurrencyRow() {
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  // The code on show is read through one hook and the choice is written through the store's
  // setter. The row holds no copy of its own that could fall out of step.
  const code = useMainCurrencyCode()
  const choose = useMainCurrencyStore((store) => store.setSelected)
  return (
    <>
      <ProfileRow
        icon={DollarIcon}
        iconBackgroundColor={colors.accent.purple}
        title={t('profile.mainCurrency.rowTitle')}
        subtitle={t('profile.mainCurrency.rowSubtitle')}
        value={code}
        onPress={() => setOpen(true)}
      />
      <ProfileMainCurrencyDrawer open={isOpen} onOpenChange={setOpen} value={code} onChange={choose} />
    </>
  )
}

/**
 * While the passkeys load the value is null rather than a count, since a count taken then could
 * say 0 to somebody who has some. Opening the page is left to the parent.
 */
export function BackupAccessRow({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  const { passkeys, isLoading } = usePasskeys()
  return (
    <ProfileRow
      icon={KeyIcon}
      iconBackgroundColor={colors.accent.indigo}
      title={t('profile.backupAccess.rowTitle')}
      subtitle={t('profile.backupAccess.rowSubtitle')}
      value={isLoading ? null : t('profile.backupAccess.passkeyCount', { count: passkeys.length })}
      onPress={onPress}
    />
  )
}

/**
 * The hook reports searchable as true while nothing has been read, because a missing mark counts
 * as searchable. The row therefore also asks for isKnown: until then the switch is off and
 * disabled, and nobody can change a value they have not seen.
 */
export function SearchVisibilityRow() {
  const { t } = useTranslation()
  const { isKnown, isSearchable, change } = useSearchVisibility()
  return (
    <ProfileRow
      icon={SearchIcon}
      iconBackgroundColor={colors.accent.indigo}
      title={t('profile.searchable.title')}
      subtitle={t('profile.searchable.subtitle')}
      trailing="switch"
      disabled={!isKnown}
      switchValue={isKnown && isSearchable}
      onSwitchChange={change}
    />
  )
}

/**
 * Value and setter come straight from the profile store, so unlike the search switch this one has
 * no state in which it is unknown or disabled.
 */
export function FindByPhoneRow() {
  const { t } = useTranslation()
  const { findMeByPhone, setFindMeByPhone } = useProfileStore()
  return (
    <ProfileRow
      icon={PhoneIcon}
      iconBackgroundColor={colors.accent.indigo}
      title={t('profile.findByPhone.title')}
      subtitle={t('profile.findByPhone.subtitle')}
      trailing="switch"
      switchValue={findMeByPhone}
      onSwitchChange={setFindMeByPhone}
    />
  )
}

/**
 * Holds no state: the parent decides what is enabled and when. The switch is disabled while
 * isBusy, so no second change can start from here during the first. Icon and title both follow
 * isFace and must be changed together.
 */
export function BiometricRow({ isFace, enabled, isBusy, onChange }: ProfileBiometricControl) {
  const { t } = useTranslation()
  return (
    <ProfileRow
      icon={isFace ? FaceIdIcon : FingerprintIcon}
      iconBackgroundColor={colors.accent.indigo}
      title={t(isFace ? 'profile.biometric.rowTitleFace' : 'profile.biometric.rowTitleFingerprint')}
      subtitle={t('profile.biometric.rowSubtitle')}
      trailing="switch"
      disabled={isBusy}
      switchValue={enabled}
      onSwitchChange={onChange}
    />
  )
}

/**
 * The stored value becomes the last part of a text key, so each value that autoLock can take needs
 * its own text under profile.autoLock.options. The drawer gets the raw value, not the text.
 */
export function AutoLockRow() {
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  const { autoLock, setAutoLock } = useProfileStore()
  return (
    <>
      <ProfileRow
        icon={LockIcon}
        iconBackgroundColor={colors.accent.indigo}
        title={t('profile.autoLock.rowTitle')}
        subtitle={t('profile.autoLock.rowSubtitle')}
        value={t(`profile.autoLock.options.${autoLock}`)}
        onPress={() => setOpen(true)}
      />
      <ProfileAutoLockDrawer open={isOpen} onOpenChange={setOpen} value={autoLock} onChange={setAutoLock} />
    </>
  )
}

/**
 * Upper case is for show only, for example "en" appears as "EN". The drawer compares and sets the
 * code as it is stored.
 */
export function LanguageRow() {
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  const { languageCode, setLanguageCode } = useProfileStore()
  return (
    <>
      <ProfileRow
        icon={LanguageIcon}
        iconBackgroundColor={colors.accent.blue}
        title={t('profile.language.rowTitle')}
        subtitle={t('profile.language.rowSubtitle')}
        value={languageCode.toUpperCase()}
        onPress={() => setOpen(true)}
      />
      <ProfileLanguageDrawer open={isOpen} onOpenChange={setOpen} selectedCode={languageCode} onSelect={setLanguageCode} />
    </>
  )
}
