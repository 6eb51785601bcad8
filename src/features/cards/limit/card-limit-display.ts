import { Decimal, isZero, money, mul, toMoney, type MoneyInput } from '@/money'
import { useDisplayCurrency, type FiatDisplay } from '@/money/main-currency'
import type { CardModel } from '../card-model'
import { useCardSpent } from '../card-spend'

type LimitedCard = Pick<CardModel, 'currency' | 'limit'>

const plain = (amount: MoneyInput) => toMoney(money(amount))

/** A card's limit in the currency in which the person counts. Cards in other currencies than dollars keep their own. */
export function cardLimitIn(display: FiatDisplay, { currency, limit }: LimitedCard) {
  const isUsd = currency === 'USD'
  const toShown = (amount: MoneyInput) => plain(isUsd ? display.usdToDisplay(amount) : amount)
  const shown = toShown(limit.amount)
  return {
    currency: isUsd ? display.code : currency,
    limit: shown,
    toShown,
    /** What stands in the field until something is typed. */
    initialAmount: isZero(limit.amount) ? '' : toMoney(money(money(shown).toFixed(2, Decimal.ROUND_HALF_UP))),
    /** A limit that nobody has typed goes back as it came. One that was typed reads the same afterwards: cut to cents, 50 euros would become 49.99. */
    toUsdCents: (typed?: string): number => {
      const amount = typed === undefined ? limit.amount : isUsd ? display.displayToUsd(typed) : typed
      return mul(amount, 100).integerValue(Decimal.ROUND_UP).toNumber()
    },
  }
}

export function useCardLimitDisplay(card: CardModel) {
  const { toShown, ...display } = cardLimitIn(useDisplayCurrency(), card)
  const spent = useCardSpent(card.id)
  return { ...display, spent: spent && toShown(spent) }
}
