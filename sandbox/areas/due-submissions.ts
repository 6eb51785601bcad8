/*
 * Takes in a person's details, documents and answers, and crosses off the requirements that each
 * of them meets. Every handler first makes sure that the check is open, then refuses wrong input
 * with the names of the fields at fault, and only then changes the person. Once no requirement and
 * no basic detail is left, completing hands the person over to the review.
 */
import { Refusal, type Area, type Call, type Json, type Upload } from '../area'
import type { Person } from '../world'
import { beginDueReview, type DueStatus } from './due-checks'
import { fillProfile, type KycProfile } from './identity'

declare module '../world' {
  interface Person {
    /** The front of a document whose back is still to come. */
    dueFront?: string
  }
}

/**
 * Typed as never, so that it can stand where a value is expected and the code after it counts as
 * unreachable.
 */
const refuse = (...details: string[]): never => {
  throw new Refusal(422, 'This cannot be right', { details })
}

/**
 * A check that has begun and one without terms get the same refusal; terms that are there but not
 * accepted get their own.
 */
function needOpenCheck({ due }: Person): void {
  if (due.status !== 'not_started' || !due.tos) throw new Refusal(409, 'There is no open identity check.')
  if (due.tos.status !== 'accepted') throw new Refusal(409, 'The terms have to be accepted first.')
}

/** What has been handed in is no longer asked for. */
function hasHandedIn(person: Person, isMeant: (node: Json) => boolean): DueStatus {
  // Requirements leave the list only through here, and a new list replaces the old one. If nothing
  // matches, the list keeps its content and the call still succeeds.
  person.due.requirements = person.due.requirements.filter((node) => !isMeant(node))
  return person.due
}

const NUMBERS = ['ssn', 'tin', 'cpf', 'bvn']
/**
 * Blank text is refused, and so is text with spaces around it: it is not trimmed on the person's
 * behalf.
 */
const isText = (value: Json) => typeof value === 'string' && value.trim() !== '' && value === value.trim()
/**
 * A missing value is tested as the text 'undefined', which is not two capitals, and so fails.
 */
const isCountry = (value: Json) => /^[A-Z]{2}$/.test(value)
/**
 * Wants text with exactly six decimals: '52.520000' passes as a latitude, '52.52' and the number
 * 52.52 do not.
 */
const isDegree = (most: number) => (value: Json) => typeof value === 'string' && /^-?\d+\.\d{6}$/.test(value) && Math.abs(Number(value)) <= most

const FIELDS: Record<string, (value: Json) => boolean> = {
  firstName: isText,
  lastName: isText,
  nationality: isCountry,
  taxResidenceCountry: isCountry,
  phone: (value) => /^\+\d{7,15}$/.test(value),
  // The only field that may be left out here. complete still asks for it if the profile has none.
  dob: (value) => value === undefined || /^\d{4}-\d\d-\d\d$/.test(value),
}

const ADDRESS = { country: isCountry, postCode: isText, town: isText, street: isText }
const LOCATION = { latitude: isDegree(90), longitude: isDegree(180) }

function check(given: Json, rules: Record<string, (value: Json) => boolean>): void {
  // Goes through the rules and not through what was given, so missing fields are found and unknown
  // ones are ignored. Without a body, every rule sees undefined.
  const wrong = Object.keys(rules).filter((name) => !rules[name]!(given?.[name]))
  if (wrong.length) refuse(...wrong)
}

/**
 * One call carries one kind of information: an address goes before a number, and a number before
 * the personal fields. Whatever else the same body holds is not looked at.
 */
function takeInfo({ person, world, body }: Call): DueStatus {
  needOpenCheck(person)
  const told = (profile: KycProfile) => fillProfile(person, world, profile)
  if (body?.address) {
    check(body.address, ADDRESS)
    check(body.location, LOCATION)
    const { country, postCode, town, street } = body.address
    told({ country, residenceCountry: country, zipCode: postCode, city: town, address: street })
    return hasHandedIn(person, ({ key }) => key === 'address')
  }
  // Without a body this list is empty, and the check against FIELDS further down does the
  // refusing.
  const numbers = NUMBERS.filter((key) => body && key in body)
  if (numbers.length) {
    check(body, Object.fromEntries(numbers.map((key) => [key, isText])))
    told({ taxId: body[numbers[0]!] })
    return hasHandedIn(person, ({ key }) => numbers.includes(key))
  }
  check(body, FIELDS)
  const { firstName, lastName, dob, nationality, taxResidenceCountry, phone } = body
  // The date is left out altogether when it was not given, so fillProfile does not receive an
  // undefined one.
  told({ firstName, lastName, nationality, taxResidenceCountry, phone, ...(dob && { dateOfBirth: dob }) })
  return person.due
}

const CATEGORIES: Record<string, string> = { ID_CARD: 'ID', PASSPORT: 'ID', RESIDENCE_PERMIT: 'ID', UTILITY_BILL: 'PROOF_OF_ADDRESS', SELFIE: 'SELFIE' }

/** How a file of each kind begins. */
const BEGINNINGS: Record<string, string> = { 'image/jpeg': '\xff\xd8\xff', 'image/png': '\x89PNG', 'application/pdf': '%PDF' }

function takeDocument({ person, body }: Call): DueStatus {
  needOpenCheck(person)
  const { file, type, issuingCountry, filename, variant }: { file?: Upload } & Record<string, string> = body ?? {}
  // hasOwn keeps words such as 'constructor', which every object inherits, from passing as a type.
  const category = Object.hasOwn(CATEGORIES, type ?? '') ? CATEGORIES[type!] : refuse('type')
  if (!isCountry(issuingCountry)) refuse('issuingCountry')
  if (!/\.(jpg|png|pdf)$/.test(filename ?? '')) refuse('filename')
  const beginning = BEGINNINGS[file?.type ?? '']
  // latin1 turns each byte into one character, so this compares raw bytes; utf8 would garble those
  // above 127. The declared type alone is not enough: a PDF sent as image/png is refused.
  if (!file || !beginning || !file.bytes.toString('latin1', 0, 8).startsWith(beginning)) throw new Refusal(422, 'Send a JPEG, a PNG or a PDF.')

  // Documents without sides must come without a variant: a PASSPORT with FRONT_SIDE is refused,
  // and so is an ID_CARD with none.
  const sides: (string | undefined)[] = type === 'ID_CARD' || type === 'RESIDENCE_PERMIT' ? ['FRONT_SIDE', 'BACK_SIDE'] : [undefined]
  if (!sides.includes(variant)) refuse('variant')
  if (variant === 'FRONT_SIDE') {
    // A front alone meets no requirement. It is only remembered, and a later front of another type
    // takes its place.
    person.dueFront = type
    return person.due
  }
  // The back has to follow a front of the same type: after the front of an ID_CARD, the back of a
  // RESIDENCE_PERMIT is refused.
  if (variant === 'BACK_SIDE' && person.dueFront !== type) throw new Refusal(422, 'The front of this document is missing.')
  person.dueFront = undefined
  // A utility bill also settles the address, which some people are asked for by key and not by
  // category.
  return hasHandedIn(person, (node) => node.category === category || (type === 'UTILITY_BILL' && node.key === 'address'))
}

function takeAnswers({ person, body }: Call): DueStatus {
  needOpenCheck(person)
  // Without the test for undefined, a body that names no template would match the first
  // requirement that has none either.
  const form = person.due.requirements.find(({ templateId }) => templateId !== undefined && templateId === body?.templateId)
  if (!form) refuse('templateId')
  const given: Record<string, string[]> = Object.fromEntries(body.answers.map(({ id, value }: Json) => [id, value]))
  // A question with requiredWhen counts only if the other answer holds that value: with occupation
  // ['Employed'], 'business' may stay empty.
  const isAsked = ({ requiredWhen }: Json) => !requiredWhen || given[requiredWhen.id]?.includes(requiredWhen.value)
  const unanswered = form.questions.filter((question: Json) => isAsked(question) && !given[question.id]?.length)
  if (unanswered.length) refuse(...unanswered.map(({ id }: Json) => id))
  // Compares by identity, which works because form was taken from this very list.
  return hasHandedIn(person, (node) => node === form)
}

/** A requirement in the words of a refusal. */
const missing = ({ key, templateId, category }: Json): Json => (key ? { info: { [key]: '' } } : templateId ? { templateId } : { category })

function complete({ person, world }: Call): DueStatus {
  needOpenCheck(person)
  // Renamed to dob, so that the refusal uses the name under which takeInfo accepts it.
  const { firstName, lastName, dateOfBirth: dob, phone, nationality } = person.kycProfile ?? {}
  const untold = Object.entries({ firstName, lastName, dob, phone, nationality }).filter(([, value]) => !value)
  // Both kinds of gap come in one refusal: an open { key: 'tin' } becomes { info: { tin: '' } }, a
  // missing phone { info: { phone: '' } }.
  const details = [...person.due.requirements.map(missing), ...untold.map(([name]) => ({ info: { [name]: '' } }))]
  if (details.length) throw new Refusal(422, 'Some details are missing.', { details })
  return beginDueReview(person, world)
}

/** What people hand in for their check, piece by piece. */
export const dueSubmissions: Area = {
  calls: {
    'POST /kyc/info': takeInfo,
    'POST /kyc/documents': takeDocument,
    'POST /kyc/questionnaires': takeAnswers,
    'POST /kyc/complete': complete,
  },
}
