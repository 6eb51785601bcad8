/*
 * Makes a bank recipient without details and recognises it later by its fixed id, whatever the
 * language of its texts.
 */
import type { TranslateFn } from '@/i18n'
import { NO_BANK_DETAILS, type BankAccountRecipient } from '../recipient'

/**
 * Ids are unique in lists, so no other recipient may use this one.
 */
const NEW_BANK_ACCOUNT_ID = 'bank-account-new'

/** Stands for an account whose details are still to be entered. */
export const newBankAccount = (t: TranslateFn): BankAccountRecipient => ({
  id: NEW_BANK_ACCOUNT_ID,
  kind: 'bankAccount',
  title: t('send.recipient.bankAccount.title'),
  subtitle: t('send.recipient.bankAccount.subtitle'),
  countryCode: 'US',
  accountLabel: '',
  fullName: '',
  ...NO_BANK_DETAILS,
})

export const isNewBankAccount = ({ id }: { id: string }): boolean => id === NEW_BANK_ACCOUNT_ID
