import { money, toMoney, type MoneyInput } from '@/money'

/** "1081.08" is "1081": the issuer takes whole dollars, and nobody promises more than they have. */
export const wholeAmount = (amount: MoneyInput): string => toMoney(money(amount), 0)
