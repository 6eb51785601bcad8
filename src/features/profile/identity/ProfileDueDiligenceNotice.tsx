/*
 * Turns the list of open requests into one notice card each, and picks the text, the deadline and
 * the button for it. A list that is null gives a single card that offers to read again, while an
 * empty list gives nothing. The parent is expected to have removed requests that need no action,
 * since nothing is filtered here.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { DueDiligenceRequest } from '@/api'
import { useTranslation } from '@/i18n'
import { dueDiligenceDaysLeft } from '../record'
import { NoticeCard } from './NoticeCard'

type ProfileDueDiligenceNoticeProps = {
  /** Null: nobody knows whether there are any. */
  requests: readonly DueDiligenceRequest[] | null
  onOpen: (requestId: string) => void
  onRetry: () => void
  onContactSupport: () => void
}

/**
 * Maps a preset code to the part of the text key that names its texts. The two may differ, as with
 * counterparty. A code that is not listed falls back to "other", so a new preset still gets a
 * card.
 */
const PRESETS = new Map([
  ['video_id', 'video_id'],
  ['high_risk_edd_v1', 'high_risk_edd_v1'],
  ['counterparty-rfi-3pd', 'counterparty'],
] as const)

/**
 * Inclusive: with 7 days left a card is red, with 8 it is yellow.
 */
const URGENT_DAYS = 7

/** What the provider still asks of somebody whose check is approved. */
export function ProfileDueDiligenceNotice({ requests, onOpen, onRetry, onContactSupport }: ProfileDueDiligenceNoticeProps) {
  const { t } = useTranslation()
  // Date.now is handed over uncalled, so React runs it once on mount. Later renders count from the
  // same moment, and all cards share it.
  const [openedAt] = useState(Date.now)
  if (!requests) {
    return (
      <NoticeCard
        title={t('profile.kyc.dueDiligence.unavailable.title')}
        body={t('profile.kyc.dueDiligence.unavailable.body')}
        urgent={false}
        cta={t('profile.kyc.retryCta')}
        onPress={onRetry}
      />
    )
  }
  if (requests.length === 0) return null
  return (
    <View style={{ width: '100%', gap: 12 }}>
      {requests.map(({ id, presetCode, createdAt, pendingChecks }) => {
        // The cast only satisfies the map's literal key type. At runtime any code may arrive, and
        // an unknown one yields undefined and then "other".
        const preset = PRESETS.get(presetCode as 'video_id') ?? 'other'
        const days = dueDiligenceDaysLeft(createdAt, openedAt)
        // A request with pending checks can be dealt with in the app under its id. When the list
        // is missing or empty there is nothing to open, so the button leads to support and a hint
        // says so.
        const way = pendingChecks?.length
          ? { cta: t('profile.kyc.startCta'), onPress: () => onOpen(id) }
          : { cta: t('profile.kyc.contactSupportCta'), onPress: onContactSupport, hint: t('profile.kyc.dueDiligence.supportHint') }
        // At 0 days or fewer the deadline reads as expired, and the card is urgent as well, since
        // 0 is below the limit.
        return (
          <NoticeCard
            key={id}
            title={t(`profile.kyc.dueDiligence.preset.${preset}.title`)}
            body={t(`profile.kyc.dueDiligence.preset.${preset}.body`)}
            deadline={days > 0 ? t('profile.kyc.dueDiligence.daysLeft', { count: days }) : t('profile.kyc.dueDiligence.expired')}
            urgent={days <= URGENT_DAYS}
            {...way}
          />
        )
      })}
    </View>
  )
}
