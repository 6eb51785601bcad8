/*
 * Makes the function that carries out a chosen deposit method. It is bound to one holding and
 * route kind, then called with a method: Apple Pay and card methods close the drawer and push a
 * page, while the others stay in the drawer with a further step or the privacy note.
 */
import type { useRouter } from 'expo-router'
import { resolveDepositAddressToken, type DepositHolding } from '../assets/deposit-holding'
import { closeDepositDrawer, pushDepositDrawerStep, showDepositPrivacyNote, type DepositRouteKind } from '../drawer/drawer-store'
import { depositRepository, type DepositMethod } from './deposit-methods'
import type { DepositCard } from './deposit-session'

/** Where the card and Apple Pay screens of an asset stand. */
export const getDepositRoutePrefix = (kind: DepositRouteKind) => (kind === 'fiat' ? '/deposit/fiat' : '/deposit/crypto')

type HandlerOptions = {
  holding: DepositHolding
  kind: DepositRouteKind
  router: Pick<ReturnType<typeof useRouter>, 'push'>
  setActiveCard: (card: DepositCard) => void
}

export function createDepositMethodHandler({ holding, kind, router, setActiveCard }: HandlerOptions): (method: DepositMethod) => void {
  // Settled once for the handler: 'EURC' leads to the euro account and any other token to the
  // dollar one, and in lower case it names the asset of the privacy note.
  const token = resolveDepositAddressToken(holding, kind)
  // The drawer would cover the page.
  const leaveFor = (page: string) => {
    closeDepositDrawer()
    // Encoding keeps an id with a slash within one path segment. The id 'eur' of kind 'fiat' gives
    // '/deposit/fiat/eur/add-card' for a new card.
    router.push(`${getDepositRoutePrefix(kind)}/${encodeURIComponent(holding.id)}/${page}`)
  }
  return (method) => {
    switch (method.kind) {
      case 'applePay':
        return leaveFor('apple-pay')
      case 'anotherCard':
        return leaveFor('add-card')
      case 'savedCard': {
        const card = depositRepository.getSavedCard(method.id)
        // An unknown id does nothing, and the drawer stays open. A known card must be active
        // before the push, as its page is empty without one.
        if (!card) return
        setActiveCard(card)
        return leaveFor('card')
      }
      case 'accountDetails':
        return pushDepositDrawerStep({ kind: 'chooseAccount', fiatId: token === 'EURC' ? 'eur' : 'usd' })
      case 'qrCode':
        return pushDepositDrawerStep({ kind: 'qr' })
      case 'cryptoAddress':
        return showDepositPrivacyNote(token.toLowerCase())
    }
  }
}
