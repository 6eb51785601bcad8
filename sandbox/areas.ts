import type { Area } from './area'
import { account } from './areas/account'
import { avatars } from './areas/avatars'
import { bankContacts } from './areas/bank-contacts'
import { cardAgreements } from './areas/card-agreements'
import { cardApplications } from './areas/card-applications'
import { cardMoney } from './areas/card-money'
import { cardTransactions } from './areas/card-transactions'
import { cards } from './areas/cards'
import { chain } from './areas/chain'
import { codes } from './areas/codes'
import { contacts } from './areas/contacts'
import { crashes } from './areas/crashes'
import { directory } from './areas/directory'
import { dueChecks } from './areas/due-checks'
import { duePages } from './areas/due-pages'
import { dueSubmissions } from './areas/due-submissions'
import { endorsements } from './areas/endorsements'
import { exchange } from './areas/exchange'
import { fiat } from './areas/fiat'
import { history } from './areas/history'
import { hostedPages } from './areas/hosted-pages'
import { identity } from './areas/identity'
import { issuerChecks } from './areas/issuer-checks'
import { issuerPages } from './areas/issuer-pages'
import { mailbox } from './areas/mailbox'
import { market } from './areas/market'
import { missingValues } from './areas/missing-values'
import { movements } from './areas/movements'
import { networkFees } from './areas/network-fees'
import { outsidePages } from './areas/outside-pages'
import { payouts } from './areas/payouts'
import { pictures } from './areas/pictures'
import { portfolio } from './areas/portfolio'
import { referral } from './areas/referral'
import { referralClaims } from './areas/referral-claims'
import { referralVotes } from './areas/referral-votes'
import { service } from './areas/service'
import { signIn } from './areas/sign-in'
import { transfers } from './areas/transfers'
import { users } from './areas/users'
import { wallets } from './areas/wallets'

/** In the order in which they are seeded. */
export const AREAS: Area[] = [
  service,
  mailbox,
  codes,
  signIn,
  account,
  missingValues,
  wallets,
  networkFees,
  chain,
  users,
  directory,
  avatars,
  movements,
  transfers,
  market,
  portfolio,
  exchange,
  history,
  cards,
  cardTransactions,
  cardMoney,
  cardAgreements,
  contacts,
  bankContacts,
  identity,
  issuerChecks,
  cardApplications,
  issuerPages,
  dueChecks,
  dueSubmissions,
  duePages,
  endorsements,
  referral,
  referralClaims,
  referralVotes,
  fiat,
  payouts,
  crashes,
  pictures,
  outsidePages,
  hostedPages,
]
