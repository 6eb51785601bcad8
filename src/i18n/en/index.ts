/*
 * Gathers the per-feature string modules into one English dictionary. Each module's default export
 * becomes one top-level namespace, so a text is reached by namespace and then by its path inside
 * the module: fiat, errors, noPrice leads to the message about a price. Nothing is copied or
 * transformed here; the nested objects are referenced as they are.
 */
import dynamic from './dynamic'
import fiat from './fiat'
import kycDue from './kycDue'
import kycGate from './kycGate'
import onboarding from './onboarding'
import signIn from './signIn'
import verifyCode from './verifyCode'
import passcode from './passcode'
import phoneNumber from './phoneNumber'
import linkEmail from './linkEmail'
import addPasskey from './addPasskey'
import appLock from './appLock'
import biometric from './biometric'
import permissions from './permissions'
import kyc from './kyc'
import countryOfResidence from './countryOfResidence'
import dateOfBirth from './dateOfBirth'
import fullName from './fullName'
import homeAddress from './homeAddress'
import zipAutofill from './zipAutofill'
import createProfile from './createProfile'
import plans from './plans'
import a11y from './a11y'
import referralCode from './referralCode'
import portfolio from './portfolio'
import analytics from './analytics'
import deposit from './deposit'
import activity from './activity'
import depositAddress from './depositAddress'
import cardEntry from './cardEntry'
import cards from './cards'
import home from './home'
import virtualAccount from './virtualAccount'
import swap from './swap'
import send from './send'
import referral from './referral'
import profile from './profile'

/**
 * Shorthand properties make the import name the namespace name, so renaming an import also changes
 * the lookup path of its strings. A new module needs both an import and an entry here.
 */
export const english = {
  dynamic,
  fiat,
  kycDue,
  kycGate,
  onboarding,
  signIn,
  verifyCode,
  passcode,
  phoneNumber,
  linkEmail,
  addPasskey,
  appLock,
  biometric,
  permissions,
  kyc,
  countryOfResidence,
  dateOfBirth,
  fullName,
  homeAddress,
  zipAutofill,
  createProfile,
  plans,
  a11y,
  referralCode,
  portfolio,
  analytics,
  deposit,
  activity,
  depositAddress,
  cardEntry,
  cards,
  home,
  virtualAccount,
  swap,
  send,
  referral,
  profile,
}
