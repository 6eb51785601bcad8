import type { FiatChannel, VirtualAccount } from '@/api'
import { defaultSettlementToken } from '../account-opening/default-settlement-token'
import { accountDetailsFromApi, corridorOptions, VIRTUAL_ACCOUNT_CURRENCIES, virtualAccountCountryCode } from '../virtual-account'

type Records = { accounts: readonly VirtualAccount[]; channels?: readonly FiatChannel[] }

type Place = {
  /** In lower case. Counts only while the account is not listed. */
  fiatId: string
  /** With which the step was opened. */
  accountId: string
  /** To which the person has swiped since. */
  currentId: string
  chosenSchema: string | null
}

/** What the step shows. The account leads: with it come currency, tabs and flag. */
export function shownAccount({ accounts, channels }: Records, { fiatId, accountId, currentId, chosenSchema }: Place) {
  const current = accounts.find(({ id }) => id === currentId) ?? accounts.find(({ id }) => id === accountId)
  const currency = (current?.currency ?? fiatId).toLowerCase()
  const ofCurrency = accounts.filter((account) => account.currency.toLowerCase() === currency)
  const corridors = corridorOptions(channels, currency)
  /** Each has a tab. */
  const schemas = [...new Set([...ofCurrency, ...corridors].map(({ schema }) => schema))]
  const activeSchema = [chosenSchema, current?.schema, ofCurrency[0]?.schema].find((schema) => schema && schemas.includes(schema)) ?? schemas[0]
  /** None where the tab only offers one. */
  const account = [current, ...ofCurrency].find((one) => one?.schema === activeSchema)
  const settles = (account ?? ofCurrency[0])?.currencyOut
  return {
    currency,
    schemas,
    activeSchema,
    account,
    corridor: corridors.find(({ schema }) => schema === activeSchema),
    details: account && accountDetailsFromApi(account),
    /** Whoever has chosen before will choose the same again. */
    settlementToken: settles ? (settles === 'EURC' ? 'EURC' : 'USDC') : defaultSettlementToken(currency),
    countryCode: virtualAccountCountryCode(currency),
    /** From where a swipe leads on. */
    swipedFrom: (account ?? current)?.id,
  }
}

export type ShownAccount = ReturnType<typeof shownAccount>

/** The next account in the order of the currencies, or the one before. Those of unlisted currencies come last. */
export function accountBeside(accounts: readonly VirtualAccount[], from: string | undefined, step: 1 | -1): VirtualAccount | undefined {
  const place = ({ currency }: VirtualAccount) => {
    const index = VIRTUAL_ACCOUNT_CURRENCIES.indexOf(currency.toUpperCase())
    return index < 0 ? VIRTUAL_ACCOUNT_CURRENCIES.length : index
  }
  const ordered = [...accounts].sort((a, b) => place(a) - place(b))
  const index = ordered.findIndex(({ id }) => id === from)
  return index < 0 ? undefined : ordered[index + step]
}
