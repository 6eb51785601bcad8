import { useTranslation } from '@/i18n'
import { SettingsSection, SettingsSectionCard } from '@/ui/settings'
import type { SendRecipient } from '../recipient'
import { RecipientRow, type RecipientHandler } from './RecipientRow'

type RecipientSectionCardProps = {
  title?: string
  recipients: readonly SendRecipient[]
  onRecipientPress: RecipientHandler
  onRecipientLongPress?: RecipientHandler
}

/** Draws nothing for nobody, so that its callers need not ask. */
export function RecipientSectionCard({ title, recipients, onRecipientPress, onRecipientLongPress }: RecipientSectionCardProps) {
  const { i18n } = useTranslation()
  if (!recipients.length) return null
  const rows = recipients.map((recipient) => <RecipientRow key={recipient.id} recipient={recipient} onPress={onRecipientPress} onLongPress={onRecipientLongPress} />)
  // Greek capitals lose their accents, which only the language's own rules know.
  return title ? <SettingsSection title={title.toLocaleUpperCase(i18n.language)}>{rows}</SettingsSection> : <SettingsSectionCard>{rows}</SettingsSectionCard>
}
