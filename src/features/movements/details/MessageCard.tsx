/*
 * The message sent with a movement, under a label that names the other side if it is known.
 */
import type { TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { NoteCard } from './NoteCard'

export function MessageCard({ entry, isIncoming }: { entry: TransactionHistoryItem; isIncoming: boolean }) {
  const { t } = useTranslation()
  // An empty first name also falls back to the username.
  const name = entry.counterpartyFirstName || entry.counterpartyUsername
  const label = name ? t(isIncoming ? 'activity.details.messageFrom' : 'activity.details.messageTo', { name }) : t('activity.details.message')
  return <NoteCard label={label}>{entry.memo}</NoteCard>
}
