/*
 * Builds the list of requirements that a person's check starts with, chosen by the country of tax
 * residence alone. The nodes come in three shapes, told apart by key, templateId or category, and
 * whoever crosses them off relies on that.
 */
import type { Json } from '../area'

/**
 * Decides between a proof of address and a typed one. GB and CH are in it, so it is not a list of
 * EU members.
 */
const EUROPE = 'AT BE BG CH CY CZ DE DK EE ES FI FR GB GR HR HU IE IS IT LI LT LU LV MT NL NO PL PT RO SE SI SK'.split(' ')

const NUMBERS: Record<string, string> = { US: 'ssn', NG: 'bvn', BR: 'cpf' }

const yesNo = { type: 'boolean' }

/**
 * A requiredWhen names another question's id and compares with text, hence 'true' and not true for
 * a yes-or-no question.
 */
const QUESTIONNAIRE: Json = {
  templateId: 'funds-3',
  questions: [
    {
      id: 'occupation',
      title: 'What do you do for a living?',
      schema: { type: 'single_choice', options: ['Employed', 'Self-employed', 'Studying', 'Retired', 'Other'] },
    },
    { id: 'business', title: 'What does your business do?', schema: { type: 'text' }, requiredWhen: { id: 'occupation', value: 'Self-employed' } },
    {
      id: 'funds',
      title: 'Where does the money on your Due account come from?',
      schema: {
        type: 'multi_choice',
        min: 1,
        options: [
          { id: 'salary', label: 'Salary' },
          { id: 'savings', label: 'Savings' },
          { id: 'investments', label: 'Investments' },
          { id: 'gift', label: 'A gift or an inheritance' },
        ],
      },
    },
    { id: 'pep', title: 'Do you hold a public office, or does somebody close to you?', schema: yesNo },
    { id: 'office', title: 'Which office is it?', schema: { type: 'string' }, requiredWhen: { id: 'pep', value: 'true' } },
    { id: 'third-party', title: 'Will you move money for somebody else?', schema: yesNo },
  ],
}

/** What the provider first asks of people who pay their taxes there. */
export function firstTree(residence: string): Json[] {
  const isEuropean = EUROPE.includes(residence)
  // The clone gives each caller objects of its own; otherwise all would share the one
  // QUESTIONNAIRE. US gets ssn, address, questionnaire, ID and selfie; DE gets proof of address,
  // questionnaire, ID and selfie; JP gets tin, address, ID and selfie.
  return structuredClone([
    ...(isEuropean
      ? []
      : [{ key: NUMBERS[residence] ?? 'tin' }, { key: 'address', fields: [{ key: 'country' }, { key: 'postCode' }, { key: 'town' }, { key: 'street' }] }]),
    ...(isEuropean ? [{ category: 'PROOF_OF_ADDRESS', oneOf: ['UTILITY_BILL'] }] : []),
    ...(isEuropean || residence in NUMBERS ? [QUESTIONNAIRE] : []),
    { category: 'ID', oneOf: ['PASSPORT', 'ID_CARD', 'RESIDENCE_PERMIT'] },
    { category: 'SELFIE', oneOf: ['SELFIE'] },
  ])
}
