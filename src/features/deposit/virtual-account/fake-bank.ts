import type { FiatChannel, VirtualAccount } from '@/api'

/** "USD bank_us" or, where no new accounts are taken, "USD bank_us closed". */
export const channels = (...lines: string[]): FiatChannel[] =>
  lines.map((line) => {
    const [currency = '', schema = '', closed] = line.split(' ')
    return { currency, schemas: [schema], rail: 'any', ...(closed && { canOpenNew: false }) }
  })

/** "EUR bank_sepa EURC". The account's id is the line itself. */
export const accounts = (...lines: string[]): VirtualAccount[] =>
  lines.map((id) => {
    const [currency = '', schema = '', currencyOut = 'USDC'] = id.split(' ')
    return { id, currency, schema, currencyOut, reference: '', accountNumber: '1' }
  })
