import { useMutation, useQuery } from '@tanstack/react-query'
import type { FiatTransaction } from './activity-feed'
import { readBriefly } from './client/brief-read'
import { apiFetch } from './client/http'
import { lateWrite, queryClient, untilKnown } from './query-client'
import { filledEntries, wholeEntries } from './whole-entries'

/** A way to bring money in from a bank, or out to one. Amounts are decimal texts. */
export type FiatChannel = {
  /** In any letter case. */
  currency: string
  /** The kinds of bank account that it serves, such as "bank_us". */
  schemas: string[]
  /** Only false closes it to new accounts. */
  canOpenNew?: boolean
  /** "sepa", "ach", "wire", "swift", "fp", "mena_local" or another. */
  rail: string
  /** For one payment. */
  limitMax?: string
  feeFixed?: string
  feeBps?: number
  /** Shown as it is. */
  speed?: string
  /** Codes of what the person must have been approved for. */
  endorsementsRequired?: string[]
  /** Takes the place of `feeFixed` and `feeBps`. The last tier has no `upTo`. */
  ulveraSchedule?: { fixedFee: { upTo?: string; userPays: string }[]; targetSpreadBps?: number }
}

export type BankAddress = Partial<Record<'street_line_1' | 'street_line_2' | 'city' | 'state' | 'postal_code' | 'country', string>>

/** A bank account in the person's name, whose money arrives as stablecoins. */
export type VirtualAccount = {
  id: string
  /** In any letter case. */
  currency: string
  currencyOut: string
  schema: string
  /** The bank is still issuing the details. */
  pending?: boolean
  accountHolder?: string
  iban?: string
  bic?: string
  accountNumber?: string
  routingNumber?: string
  /** May be empty. */
  reference: string
  /** More of the bank's details, in the order in which they are shown. */
  details?: Record<string, string | number | BankAddress>
}

export type VirtualAccountRequest = { currencyIn: string; schemaIn: string; currencyOut: string }

/** Where a payout goes: exactly one of them. */
export type WithdrawDestination =
  | { contactId: string }
  | { destinationIban: string }
  | { accountNumber: string; routingNumber: string }
  | { accountNumber: string; sortCode: string }
  | { accountNumber: string; bic: string }

export type WithdrawQuoteRequest = { amount: string; token: string } & WithdrawDestination

/** Amounts `…InToken` are in the token that is sent. */
export type WithdrawQuote = {
  available: boolean
  /** Shown as it is. */
  unavailableReason?: string
  amount: string
  payoutAmount: string
  payoutCurrency: string
  schema: string
  rail: string
  /** False: no BIC may be sent along. */
  requiresBic?: boolean
  speed?: string
  feeInToken?: string
  fixedFeeInToken?: string
  spreadFeeInToken?: string
  spreadFeeBps?: number
  fxMarkupBps?: number
}

/** With a quote, also its `schema`, `currency` and `rail`; for an account that is no contact, whose it is. */
export type WithdrawRequest = WithdrawQuoteRequest & {
  schema?: string
  currency?: string
  rail?: string
  bic?: string
  beneficiaryFirstName?: string
  beneficiaryLastName?: string
  beneficiaryCompanyName?: string
  state?: string
}

export type PreparedWithdraw = {
  transferId: string
  signables: {
    /** Only "solana:transaction" can be signed. */
    kind: string
    /** In base58. */
    message: string
    /** Goes back with the signature. */
    hash: string
    /** May begin with "solana:". Absent: the person's own wallet. */
    signer?: string
    feePayer?: string
  }[]
}

export type SimulatedPayin = { amount: string; currency: string; token: string; status: string }

export const VIRTUAL_ACCOUNTS_QUERY_KEY = ['fiat', 'virtual-accounts']
export const WITHDRAW_QUOTE_QUERY_KEY = ['fiat', 'withdraw', 'quote']

const FIAT = '/api/v1/fiat'

const post = <T>(path: string, request: object) => apiFetch<T>(`${FIAT}/${path}`, { method: 'POST', body: JSON.stringify(request) })

export const getFiatChannels = async (): Promise<FiatChannel[]> => wholeEntries('channels', await apiFetch(`${FIAT}/channels`), 'currency', 'schemas', 'rail')

export const listVirtualAccounts = async (): Promise<VirtualAccount[]> =>
  wholeEntries('virtual accounts', await apiFetch(`${FIAT}/virtual-accounts`), 'currency', 'schema')

export const createVirtualAccount = (request: VirtualAccountRequest): Promise<VirtualAccount> => post('virtual-accounts', request)

export const getWithdrawQuote = (request: WithdrawQuoteRequest): Promise<WithdrawQuote> => post('withdraw/quote', request)

export const prepareWithdraw = (request: WithdrawRequest): Promise<PreparedWithdraw> => post('withdraw/prepare', request)

/** Signatures in base58. */
export const submitWithdraw = (withdraw: { transferId: string; signatures: { hash: string; signature: string }[] }): Promise<{ transferId: string; status: string }> =>
  post('withdraw/submit', withdraw)

/** "completed", "failed" and "refunded" are final. The backend takes this id only as it came. */
export const getWithdrawStatus = (transferId: string): Promise<{ status: string }> => apiFetch(`${FIAT}/withdraw/${transferId}`)

export const listFiatTransactions = async (): Promise<FiatTransaction[]> => filledEntries('bank movements', await readBriefly(`${FIAT}/transactions`), 'createdAt')

export const simulatePayin = (amount: string): Promise<SimulatedPayin> => post('dev/simulate-payin', { amount })

export function isVirtualAccountPending({ pending, iban, accountNumber, details }: VirtualAccount): boolean {
  const hasDetails = iban || accountNumber || Object.values(details ?? {}).some((value) => value && typeof value === 'string')
  return pending === true || !hasDetails
}

export const useVirtualAccounts = (enabled = true) =>
  useQuery({
    queryKey: VIRTUAL_ACCOUNTS_QUERY_KEY,
    queryFn: listVirtualAccounts,
    enabled,
    retry: false,
    // Whoever was refused may have passed the identity check since.
    retryOnMount: (query) => !untilKnown(query),
    refetchInterval: (query) => untilKnown(query) || (query.state.data?.some(isVirtualAccountPending) && 15000),
  })

/** Whoever opens them may have lost the answer, so the list is read anew after a failure, too. */
export const useOpenVirtualAccount = () =>
  useMutation({
    mutationFn: createVirtualAccount,
    onMutate: lateWrite,
    onSuccess: (account, _, write) =>
      write<VirtualAccount[]>(VIRTUAL_ACCOUNTS_QUERY_KEY, (accounts = []) => (accounts.some(({ id }) => id === account.id) ? accounts : [...accounts, account])),
    onSettled: () => void queryClient.invalidateQueries({ queryKey: VIRTUAL_ACCOUNTS_QUERY_KEY }),
  })

/** Asked for anew wherever they are shown, though they are fresh for an hour. */
export const useFiatChannels = (enabled = true) =>
  useQuery({
    queryKey: ['fiat', 'channels'],
    queryFn: getFiatChannels,
    enabled,
    retry: false,
    staleTime: 3600000,
    refetchOnMount: (query) => !untilKnown(query) && 'always',
    retryOnMount: (query) => !untilKnown(query),
  })
