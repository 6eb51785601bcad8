export type KycRequirementNode = Record<string, unknown>

export type KycQuestionOption = { id: string; label: string }

export type KycQuestion = {
  id: string
  type: 'boolean' | 'choice' | 'multiple_choice' | 'text'
  label: string
  required: true
  minSelected?: number
  options: KycQuestionOption[]
  /** Asked only while another question has this answer. */
  showWhen?: { questionId: string; value: string }
}

export type KycQuestionnaire = { templateId: string; questions: KycQuestion[] }

export const isNode = (value: unknown): value is KycRequirementNode => typeof value === 'object' && value !== null && !Array.isArray(value)

/** The first of the texts that says something. */
export const firstText = (...values: unknown[]): string | undefined => values.find((value): value is string => typeof value === 'string' && value !== '')

/**
 * All objects of what the due-diligence provider still asks for, level by level. Its form is the provider's own and
 * changes, so nobody here relies on where something stands.
 */
export function* walk(tree: readonly unknown[] | null | undefined): Generator<KycRequirementNode> {
  const queue = [...(tree ?? [])]
  for (const entry of queue) {
    if (Array.isArray(entry)) queue.push(...entry)
    else if (isNode(entry)) {
      yield entry
      queue.push(...Object.values(entry))
    }
  }
}

/** The first one with a question that can be asked. */
export function findQuestionnaire(tree: readonly unknown[] | null | undefined): KycQuestionnaire | null {
  for (const { templateId, questions } of walk(tree)) {
    if (typeof templateId !== 'string' || !Array.isArray(questions)) continue
    const asked = questions.map(readQuestion).filter((question) => question !== null)
    if (asked.length > 0) return { templateId, questions: asked }
  }
  return null
}

const QUESTION_TYPES = new Map<unknown, KycQuestion['type']>([
  ['boolean', 'boolean'],
  ['choice', 'choice'],
  ['single_choice', 'choice'],
  ['select', 'choice'],
  ['multiple_choice', 'multiple_choice'],
  ['multi_choice', 'multiple_choice'],
  ['multiselect', 'multiple_choice'],
  ['text', 'text'],
  ['string', 'text'],
])

function readQuestion(node: unknown): KycQuestion | null {
  if (!isNode(node) || !isNode(node.schema)) return null
  const { schema, requiredWhen } = node
  const id = firstText(node.id, node.key)
  const type = QUESTION_TYPES.get(schema.type)
  if (!id || !type) return null

  const options = Array.isArray(schema.options) ? schema.options.map(readOption).filter((option) => option !== null) : []
  if (options.length === 0 && (type === 'choice' || type === 'multiple_choice')) return null

  const questionId = isNode(requiredWhen) && firstText(requiredWhen.id)
  const value = isNode(requiredWhen) && firstText(requiredWhen.value)
  return {
    id,
    type,
    label: rebrandDueLabel(firstText(node.title, node.label) ?? id),
    required: true,
    ...(typeof schema.min === 'number' && { minSelected: schema.min }),
    options,
    ...(questionId && value && { showWhen: { questionId, value } }),
  }
}

function readOption(entry: unknown): KycQuestionOption | null {
  const id = isNode(entry) ? firstText(entry.id) : typeof entry === 'string' ? entry : undefined
  if (id === undefined) return null
  return { id, label: rebrandDueLabel((isNode(entry) && firstText(entry.label)) || id) }
}

const NATIONAL_IDS = ['ssn', 'tin', 'cpf', 'bvn'] as const
export type NationalIdKey = (typeof NATIONAL_IDS)[number]

export function findNationalIdFields(tree: readonly unknown[] | null | undefined): NationalIdKey[] {
  const keys = new Set([...walk(tree)].map(({ key }) => key))
  return NATIONAL_IDS.filter((id) => keys.has(id))
}

/** The provider takes an address that is typed, not only a document. */
export function hasStructuredAddressOption(tree: readonly unknown[] | null | undefined): boolean {
  for (const { key, fields } of walk(tree)) if (key === 'address' && Array.isArray(fields)) return true
  return false
}

/** Typed or by a document. */
export function asksForAddress(tree: readonly unknown[]): boolean {
  for (const { key, category } of walk(tree)) if (key === 'address' || category === 'PROOF_OF_ADDRESS') return true
  return false
}

const PROVIDER = String.raw`\bDue\b(?!\s+(?:[Tt]o|[Dd]iligence)\b)`
const PROVIDER_NAME = new RegExp(PROVIDER, 'g')
const ARTICLE = new RegExp(String.raw`\b([Aa])(?=\s+${PROVIDER})`, 'g')

/** People know the product, not the provider. "Due to" and "Due diligence" are ordinary words. */
export const rebrandDueLabel = (text: string): string => text.replace(ARTICLE, '$1n').replace(PROVIDER_NAME, 'Ulvera')
