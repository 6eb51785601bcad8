/*
 * Pins how the requirement tree is searched and read, with small hand-made trees in place of a
 * provider's answer. The cases go from the order of the walk, through the finders built on it, to
 * the reading of single questions and the renaming in labels. The two helpers build only the shape
 * that findQuestionnaire looks for.
 */
import { expect, test } from 'vitest'
import { findNationalIdFields, findQuestionnaire, hasStructuredAddressOption, rebrandDueLabel, walk } from './requirement-tree'

const question = (id: string, schema: object = { type: 'boolean' }, rest: object = {}) => ({ id, schema, ...rest })
const form = (templateId: string, ...questions: unknown[]) => ({ templateId, questions })

test('what stands higher is met first, however deep the rest lies', () => {
  // Nested values join the end of the queue: "a" queues its inner object, the array queues
  // "listed", and "b" is still met before both.
  const tree = [{ key: 'a', inner: { key: 'deep' } }, [{ key: 'listed' }], { key: 'b' }, 'text', null]
  expect([...walk(tree)].map(({ key }) => key)).toEqual(['a', 'b', 'deep', 'listed'])
  expect([...walk(null)]).toEqual([])
})

test('national numbers are asked for in one order, each once', () => {
  expect(findNationalIdFields([{ key: 'tin' }, [{ key: 'ssn' }], { key: 'ssn' }, { key: 'email' }])).toEqual(['ssn', 'tin'])
})

test('an address can be typed where the provider lists its fields', () => {
  expect(hasStructuredAddressOption([{ options: [{ key: 'address', fields: [] }] }])).toBe(true)
  expect(hasStructuredAddressOption([{ key: 'address' }])).toBe(false)
})

test('the first questionnaire with something to ask is the one', () => {
  // "nested" lies a level deeper, so it comes last; "unreadable" has an unknown type and a select
  // without options, which leaves it no question.
  const tree = [
    { inner: form('nested', question('x')) },
    form('unreadable', { id: 'odd', schema: { type: 'colour' } }, question('c', { type: 'select' })),
    form('plain', question('y')),
  ]
  expect(findQuestionnaire(tree)?.templateId).toBe('plain')
  expect(findQuestionnaire([form('empty')])).toBeNull()
})

test('a question is read with its answers and its condition', () => {
  // The key stands in for a missing id, and options without a usable id are dropped.
  const choice = {
    key: 'q1',
    schema: { type: 'multi_choice', min: 2, options: ['Yes', { id: 'n', label: 'Not a Due one' }, { label: 'without id' }, 7] },
    requiredWhen: { id: 'q0', value: 'true' },
  }
  // Empty texts count as absent: the label replaces the title, and the condition falls away.
  const plain = question('q2', { type: 'string' }, { title: '', label: 'Why?', requiredWhen: { id: 'q0', value: '' } })
  expect(findQuestionnaire([form('t', choice, plain)])?.questions).toEqual([
    {
      id: 'q1',
      type: 'multiple_choice',
      label: 'q1',
      required: true,
      minSelected: 2,
      options: [
        { id: 'Yes', label: 'Yes' },
        { id: 'n', label: 'Not an Ulvera one' },
      ],
      showWhen: { questionId: 'q0', value: 'true' },
    },
    { id: 'q2', type: 'text', label: 'Why?', required: true, options: [] },
  ])
})

// "Due tomorrow" changes because only the whole word "to" protects the name.
test.each([
  ['Open a Due account', 'Open an Ulvera account'],
  ['A  Due card', 'An  Ulvera card'],
  ["Due's terms", "Ulvera's terms"],
  ['Due tomorrow', 'Ulvera tomorrow'],
  ['Complete a Due diligence check', 'Complete a Due diligence check'],
  ['Due to law', 'Due to law'],
  ['Dues, due and DUE', 'Dues, due and DUE'],
])('"%s" reads "%s"', (text, shown) => expect(rebrandDueLabel(text)).toBe(shown))
