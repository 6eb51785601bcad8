/*
 * Shows how an identity check stands, for whichever check the caller reads. An approved check
 * lists what the person told, while any other status gets an introduction and, unless it is
 * pending, ways to go on. The placeholder stands in for this page until a status is known, and
 * offers another read after a failure. Neither component reads anything itself; data and actions
 * come in as props.
 */
import type { ReactElement } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { codeText, useTranslation } from '@/i18n'
import { IdentityIcon, WarningIcon } from '@/icons'
import { Button, DetailsStatGroup, DetailsStatRow, EmptyState, Skeleton } from '@/ui'
import { colors, spacingTokens } from '@/ui/tokens'
import { ProfileIconHeader, ProfileScreenLayout, ProfileTopicScreen } from '../frame'
import { fieldLabelKey, type ProfileKycField } from './kyc-fields'

type ProfileKycStatusScreenProps = {
  /**
   * Besides choosing the layout it becomes part of a text key, so a new status needs a title and a
   * body under profile.kyc.intro.
   */
  status: string
  /** Of the check. Shown once it is approved. */
  title: string
  /** Null while nobody knows what was told. */
  fields: readonly ProfileKycField[] | null
  /**
   * Drawn only on the approved page; with any other status it is ignored.
   */
  notice?: ReactElement
  onBack: () => void
  onContactSupport: () => void
  /** Another try is open to the person. */
  onRetry?: () => void
}

/**
 * Takes no props, so one element made at load serves both layouts.
 */
const icon = <IdentityIcon size={28} color={colors.text.primary} />

export function ProfileKycStatusScreen({ status, title, fields, notice, onBack, onContactSupport, onRetry }: ProfileKycStatusScreenProps) {
  const { t } = useTranslation()
  // Null fields show a skeleton, while an empty list shows no group at all, because then it is
  // known that nothing was told. The notice does not wait for the fields. Each value may wrap
  // except the phone number, which stays on one line.
  if (status === 'approved') {
    return (
      <ProfileTopicScreen icon={icon} iconBackgroundColor={colors.accent.green} title={title} subtitle={t('profile.kyc.headerSubtitle')} onBack={onBack}>
        {notice}
        {!fields && <Skeleton width="100%" height={240} radius={20} />}
        {fields && fields.length > 0 && (
          <DetailsStatGroup>
            {fields.map(({ id, value }) => (
              <DetailsStatRow key={id} label={t(fieldLabelKey(id))} value={value} wraps={id !== 'phone'} />
            ))}
          </DetailsStatGroup>
        )}
      </ProfileTopicScreen>
    )
  }

  const isPending = status === 'pending'
  // For rejected this looks up rejected.title and rejected.body.
  const intro = (part: 'title' | 'body') => codeText(t, 'profile.kyc.intro', `${status}.${part}`, '')
  // A pending check has no footer, since there is nothing to do but wait. Otherwise support is
  // always offered: as the primary button when it stands alone, and as the secondary one when
  // onRetry gives the person a better way on.
  return (
    <ProfileScreenLayout
      onBack={onBack}
      footer={
        !isPending && (
          <View style={{ gap: 16 }}>
            <Button fullWidth variant={onRetry ? 'secondary' : 'primary'} onPress={onContactSupport}>
              {t('profile.kyc.contactSupportCta')}
            </Button>
            {onRetry && (
              <Button fullWidth onPress={onRetry}>
                {t('profile.kyc.retryCta')}
              </Button>
            )}
          </View>
        )
      }
    >
      <View style={{ flexGrow: 1, justifyContent: 'center', paddingHorizontal: spacingTokens.screenPadding }}>
        <ProfileIconHeader icon={icon} iconBackgroundColor={isPending ? colors.accent.yellow : colors.accent.red} title={intro('title')} subtitle={intro('body')} />
      </View>
    </ProfileScreenLayout>
  )
}

type PlaceholderProps = {
  onBack: () => void
  /** The status could not be read. */
  hasFailed: boolean
  /**
   * Matters only after a failure, where it turns the retry button into a loading one. The first
   * read shows the plain spinner.
   */
  isReading: boolean
  onRetry: () => void
}

/** Until it is known whether there is something to see. */
export function ProfileKycStatusPlaceholder({ onBack, hasFailed, isReading, onRetry }: PlaceholderProps) {
  // Going back stays possible in both states, so a slow or failed read does not trap anybody on
  // the page.
  const { t } = useTranslation()
  return (
    <ProfileScreenLayout onBack={onBack}>
      <View style={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center' }}>
        {hasFailed ? (
          <EmptyState
            icon={<WarningIcon size={40} color={colors.text.secondary} />}
            title={t('kyc.common.errorTitle')}
            action={
              <Button loading={isReading} onPress={onRetry}>
                {t('profile.kyc.retryCta')}
              </Button>
            }
          />
        ) : (
          <ActivityIndicator color={colors.text.primary} />
        )}
      </View>
    </ProfileScreenLayout>
  )
}
