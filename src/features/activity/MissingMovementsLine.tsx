/*
 * Tells which list of movements could not be read, as named by `missing`, and offers to try again.
 */
import { readFailedAgain } from '@/api'
import { useTranslation } from '@/i18n'
import { MissingPart } from '@/ui'
import type { MissingMovements } from './use-all-movements'

export function MissingMovementsLine({ missing }: { missing: MissingMovements }) {
  const { t } = useTranslation()
  return <MissingPart text={t(`activity.missing.${missing}`)} onTryAgain={() => void readFailedAgain()} />
}
