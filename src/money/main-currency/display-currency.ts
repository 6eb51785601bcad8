import { div, isPositive, mul, toMoney, type MoneyInput } from '../decimal'
import { setMainCurrencyResolver, type MainCurrencyCode } from '../formatting'
import { mainCurrencyOf, type Origin } from './origin'
import { useMainCurrencyStore } from './store'

/** Converts between US dollars and the currency in which values are shown. */
export type FiatDisplay = {
  code: MainCurrencyCode
  usdToDisplay: (usd: MoneyInput) => MoneyInput
  displayToUsd: (amount: MoneyInput) => MoneyInput
}

/** US dollars for one euro. */
type EurUsdRate = { rate: MoneyInput }

type Sources = {
  useMe: () => { data?: Origin | null }
  useEurUsdRate: () => { data?: EurUsdRate | null }
  readMe: () => Origin | null | undefined
  readEurUsdRate: () => EurUsdRate | null | undefined
}

const nothing = {}
let sources: Sources = { useMe: () => nothing, useEurUsdRate: () => nothing, readMe: () => null, readEurUsdRate: () => null }

/**
 * The person's record and the rate belong to modules above this one. Connect them before the first screen is drawn:
 * the hooks of a mounted screen must not change. Returns what puts the former sources back.
 */
export function connectMainCurrency(next: Sources): () => void {
  const former = sources
  sources = next
  return () => void (sources = former)
}

const US_DOLLARS: FiatDisplay = { code: 'USD', usdToDisplay: (usd) => usd, displayToUsd: (amount) => amount }

const eurosAt = (rate: MoneyInput): FiatDisplay => ({
  code: 'EUR',
  usdToDisplay: (usd) => toMoney(div(usd, rate)),
  displayToUsd: (amount) => toMoney(mul(amount, rate)),
})

let latest: { rate: MoneyInput; display: FiatDisplay } = { rate: null, display: US_DOLLARS }

/** Screens key their own work on the record, so the same rate gives the same one. */
function fiatDisplay(code: MainCurrencyCode, rate: MoneyInput): FiatDisplay {
  if (code !== 'EUR' || !isPositive(rate)) return US_DOLLARS
  if (latest.rate !== rate) latest = { rate, display: eurosAt(rate) }
  return latest.display
}

export const getMainCurrencyCode = (): MainCurrencyCode => mainCurrencyOf(useMainCurrencyStore.getState(), sources.readMe())

export function useMainCurrencyCode(): MainCurrencyCode {
  const { data: person } = sources.useMe()
  return useMainCurrencyStore((choice) => mainCurrencyOf(choice, person))
}

/** For when the person's record comes late. */
export function keepMainCurrencyOf(person: Origin): void {
  const fromRecord = mainCurrencyOf({ selected: null, fromRecord: null }, person)
  if (fromRecord !== useMainCurrencyStore.getState().fromRecord) useMainCurrencyStore.setState({ fromRecord })
}

export const getFiatDisplay = (): FiatDisplay => fiatDisplay(getMainCurrencyCode(), sources.readEurUsdRate()?.rate)

export const useDisplayCurrency = (): FiatDisplay => fiatDisplay(useMainCurrencyCode(), sources.useEurUsdRate().data?.rate)

setMainCurrencyResolver(getMainCurrencyCode)
