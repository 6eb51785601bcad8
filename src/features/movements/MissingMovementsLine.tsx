import { readFailedAgain } from '@/api'
import { useTranslation } from '@/i18n'
import { MissingPart } from '@/ui'

/** The list that could not be read, or not lately: its newest movements are not among the rest. */
export type MissingMovements = 'wallet' | 'bank' | 'card' | 'several'

export function MissingMovementsLine({ missing }: { missing: MissingMovements }) {
  const { t } = useTranslation()
  return <MissingPart text={t(`activity.missing.${missing}`)} onTryAgain={() => void readFailedAgain()} />
}
