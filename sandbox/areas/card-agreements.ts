import { Refusal, type Area, type Call, type Json } from '../area'
import type { Person, World } from '../world'

declare module '../world' {
  interface Person {
    hasCardAgreements: boolean
  }
}

const DOCUMENTS = [
  { code: 'esign', version: '1', text: 'I accept the Electronic Communications Notice.', links: ['Electronic Communications Notice'] },
  { code: 'card_terms', version: '3', text: 'I accept the Ulvera Card Terms and the Issuer Privacy Notice.', links: ['Ulvera Card Terms', 'Issuer Privacy Notice'] },
  { code: 'accuracy', version: '1', text: 'I confirm that what I have told about myself is correct.', links: [] },
]
const PROGRAMME = 'consumer-2025'

/** The codes of those that the person still has to accept. */
export const openAgreements = ({ hasCardAgreements }: Person): string[] => (hasCardAgreements ? [] : DOCUMENTS.map(({ code }) => code))

const agreementsOf = ({ hasCardAgreements }: Person, { addresses }: World) => ({
  programme: PROGRAMME,
  complete: hasCardAgreements,
  documents: DOCUMENTS.map(({ text, links, ...document }) => ({
    ...document,
    label: text,
    links: links.map((label) => ({ label, url: `${addresses.api}/issuer-documents/legal/${label.toLowerCase().replaceAll(' ', '-')}` })),
    accepted: hasCardAgreements,
  })),
})

function acceptAgreements({ world, person, body }: Call) {
  const accepted: Json[] = Array.isArray(body?.documents) ? body.documents : []
  const isWhole = DOCUMENTS.every(({ code, version }) => accepted.some((one) => one.code === code && one.version === version))
  if (body?.programme !== PROGRAMME || !isWhole) throw new Refusal(422, 'Accept all documents to go on.')
  person.hasCardAgreements = true
  return agreementsOf(person, world)
}

/** What the card's issuer wants people to accept. */
export const cardAgreements: Area = {
  seed(person, name) {
    person.hasCardAgreements = name === 'ada' || name === 'issuer-approved'
  },
  calls: {
    'GET /cards/agreements': ({ person, world }) => agreementsOf(person, world),
    'POST /cards/agreements': acceptAgreements,
  },
}
