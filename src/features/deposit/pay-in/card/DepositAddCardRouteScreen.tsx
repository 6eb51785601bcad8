/*
 * Takes a new card's details and leads on to paying with it. The entry screen hands over a draft,
 * which is cut down to a `DepositCard`, offered to the repository, made the active card and
 * followed by a push to the card page of the same holding.
 */
import { useRouter } from 'expo-router'
import { CardEntryScreen } from '@/features/recipients/card-entry'
import { useTranslation } from '@/i18n'
import { useGoBack } from '@/navigation'
import type { DepositRouteKind } from '../../drawer/drawer-store'
import { depositRepository } from '../../methods/deposit-methods'
import { useDepositSessionStore } from '../../methods/deposit-session'
import { getDepositRoutePrefix } from '../../methods/method-handler'
import { useDepositHolding } from '../use-deposit-holding'
import { tokenizeDepositCard } from './deposit-card'

export function DepositAddCardRouteScreen({ kind }: { kind: DepositRouteKind }) {
  const { t } = useTranslation()
  const router = useRouter()
  const goBack = useGoBack()
  const setActiveCard = useDepositSessionStore((session) => session.setActiveCard)
  const holding = useDepositHolding(kind)
  if (!holding) return null
  return (
    <CardEntryScreen
      title={t('deposit.addCard.title')}
      continueLabel={t('deposit.addCard.continue')}
      disclaimer={t('deposit.addCard.saveDisclaimer')}
      onBack={goBack}
      onContinue={(draft) => {
        // Made once and passed to both stores, since a second call could give another id. The card
        // must be active before the push: the next page reads it from the session and is empty
        // without it.
        const card = tokenizeDepositCard(draft)
        depositRepository.upsertSavedCard(card)
        setActiveCard(card)
        router.push(`${getDepositRoutePrefix(kind)}/${encodeURIComponent(holding.id)}/card`)
      }}
    />
  )
}
