import { Refusal, type Area, type Call, type Json } from '../area'
import type { Person } from '../world'
import { fillProfile, type KycProfile } from './identity'
import { setIssuer } from './issuer-checks'

declare module '../world' {
  interface Person {
    issuerDocuments: { type: string; countryCode: string; name?: string; side?: string }[]
  }
}

const PURPOSES = ['Personal spending', 'Travel', 'Online purchases', 'Bills and subscriptions', 'Business expenses']

/** What the issuer takes: codes and amounts in one form only. */
const FORMS: Record<string, RegExp> = {
  occupation: /^(SELFEMP|STUDENT|RETIRED|UNEMPLO|OTHERXX|\d\d-\d{4})$/,
  annualSalary: /^\d+$/,
  accountPurpose: new RegExp(`^(${PURPOSES.join('|')})$`),
  expectedMonthlyVolume: /^\d+$/,
  birthDate: /^\d{4}-\d\d-\d\d$/,
  countryOfIssue: /^[A-Z]{2}$/,
  phoneCountryCode: /^\d{1,4}$/,
  phoneNumber: /^\d+$/,
}
const ADDRESS = ['line1', 'city', 'region', 'countryCode']

/** Names, birth date and phone may be known already. */
function missingIn(application: Json, { me, kycProfile = {} }: Person): string[] {
  const known: Record<string, unknown> = {
    ...application,
    firstName: application.firstName ?? kycProfile.firstName ?? me.firstName,
    lastName: application.lastName ?? kycProfile.lastName ?? me.lastName,
    birthDate: application.birthDate ?? kycProfile.dateOfBirth ?? me.dateOfBirth,
    phoneCountryCode: application.phoneCountryCode ?? kycProfile.phone,
    phoneNumber: application.phoneNumber ?? kycProfile.phone,
  }
  const wanted = ['occupation', 'annualSalary', 'accountPurpose', 'expectedMonthlyVolume', 'firstName', 'lastName', 'birthDate', 'phoneCountryCode', 'phoneNumber']
  const address = ADDRESS.filter((field) => !application.address?.[field]).map((field) => `address.${field}`)
  return [...wanted.filter((field) => !known[field]), ...address]
}

function toldBy({ firstName, lastName, birthDate, nationalId, phoneCountryCode, phoneNumber, address }: Json): KycProfile {
  const told = {
    firstName,
    lastName,
    dateOfBirth: birthDate,
    taxId: nationalId,
    phone: phoneNumber && `+${phoneCountryCode}${phoneNumber}`,
    address: address.line1,
    apartment: address.line2,
    city: address.city,
    zipCode: address.postalCode,
    country: address.countryCode,
    residenceCountry: address.countryCode,
  }
  return Object.fromEntries(Object.entries(told).filter(([, value]) => value !== undefined))
}

function apply({ person, world, body }: Call) {
  const application = body ?? {}
  if (person.issuer.terminal) throw new Refusal(409, 'This application cannot be reviewed again.')
  const wrong = Object.keys(FORMS).filter((field) => application[field] !== undefined && !FORMS[field]!.test(application[field]))
  if (wrong.length) throw new Refusal(422, 'Something is wrong in your details.', { details: wrong })
  const missing = missingIn(application, person)
  if (missing.length) throw new Refusal(422, 'Something is missing in your details.', { missing })
  fillProfile(person, world, toldBy(application))
  setIssuer(person, 'applied', world)
  return person.issuer
}

/** What people tell the card's issuer before it looks at their documents. */
export const cardApplications: Area = {
  seed(person) {
    person.issuerDocuments = []
  },
  calls: {
    'POST /kyc/rain/applications': apply,
    'POST /kyc/rain/documents': ({ person, body }) => {
      const { file, type, countryCode, name, side } = body ?? {}
      if (!file || !type || !countryCode) throw new Refusal(400, 'A document needs its file, its type and its country.')
      person.issuerDocuments.push({ type, countryCode, name, side })
      return {}
    },
  },
}
