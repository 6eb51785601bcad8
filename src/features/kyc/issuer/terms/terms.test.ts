/*
 * Checks the two pure parts of the terms step: the reducer that follows the issuer's page, and the
 * choice of card terms by tax residence. Each page case is a list of events played from a fresh
 * page, and only the fields named in its row are compared.
 */
import { expect, test } from 'vitest'
import { LEGAL_LINKS } from '@/navigation/legal-links'
import { resolveCardTermsUrl } from './card-terms'
import { FRESH_PAGE, nextTermsPage, type TermsEvent, type TermsPage } from './terms-page'

const says = (state: string, error?: string): TermsEvent => ({ does: 'say', state, error })
const silence: TermsEvent = { does: 'stay silent' }

// The failure flag outlives the return to 'ready' and falls only with the next 'submitting'.
// Silence counts only while isSilent is null: after 'loading' it is already false and stays so.
test.each<[string, TermsEvent[], Partial<TermsPage>]>([
  ['is ready', [says('loading'), says('reviewing'), says('ready')], { phase: 'ready', isSilent: false }],
  ['says nothing', [silence], { phase: 'loading', isSilent: true }],
  ['speaks late', [silence, says('reviewing')], { phase: 'reviewing', isSilent: false }],
  ['has spoken, and then takes its time', [says('loading'), silence], { isSilent: false }],
  ['could not accept', [says('submitting'), says('error', 'acceptance_failed')], { phase: 'ready', hasFailed: true }],
  ['tries once more', [says('error', 'acceptance_failed'), says('submitting')], { phase: 'submitting', hasFailed: false }],
  ['is not ready to accept', [says('submitting'), says('error', 'acceptance_not_ready')], { phase: 'reviewing', hasFailed: false }],
  ['has another problem', [says('ready'), says('error', 'offline')], { phase: 'loading', hasFailed: false }],
  ['says what nobody knows', [says('ready'), says('dancing')], { phase: 'ready' }],
  ['is done, whatever it says later', [says('completed'), says('loading'), says('completed')], { phase: 'completed' }],
])('a terms page that %s', (_, events, state) => {
  expect(events.reduce(nextTermsPage, FRESH_PAGE)).toMatchObject(state)
})

const { cardTermsUs, cardTermsInternational } = LEGAL_LINKS

// The sources are tried in order. ' us ' is trimmed and upper-cased to 'US' and beats the
// account's 'GR'; in the second row the 'GR' of the kycProfile beats the account's 'US'.
test.each([
  ['what was answered', ' us ', { taxResidenceCountry: 'GR' }, cardTermsUs],
  ['what another check was told', null, { kycProfile: { taxResidenceCountry: 'GR' }, taxResidenceCountry: 'US' }, cardTermsInternational],
  ['the account', null, { taxResidenceCountry: 'US' }, cardTermsUs],
  ['nobody', null, undefined, cardTermsInternational],
])('the programme is that of the tax residence, known from %s', (_, answered, me, terms) => {
  expect(resolveCardTermsUrl(answered, me)).toBe(terms)
})
