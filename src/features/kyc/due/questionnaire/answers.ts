import type { KycQuestion, KycQuestionnaire } from '../../requirement-tree'

/** By the ids of the questions. */
export type Answers = Readonly<Record<string, readonly string[]>>

/** A yes or no that nobody has touched is a no. */
const answerTo = ({ id, type }: KycQuestion, answers: Answers): readonly string[] => answers[id] ?? (type === 'boolean' ? ['false'] : [])

/** Those that are asked, as things stand, with their answers. */
export function askedQuestions({ questions }: KycQuestionnaire, answers: Answers): { question: KycQuestion; answer: readonly string[] }[] {
  const given = new Map(questions.map((question) => [question.id, answerTo(question, answers)]))
  return questions
    .filter(({ showWhen }) => !showWhen || given.get(showWhen.questionId)?.includes(showWhen.value))
    .map((question) => ({ question, answer: given.get(question.id)! }))
}

/** As the provider takes them. */
export const givenAnswers = (questionnaire: KycQuestionnaire, answers: Answers) =>
  askedQuestions(questionnaire, answers).map(({ question, answer }) => ({ id: question.id, value: [...answer] }))

/** Of several choices the order says nothing. */
export function areSameAnswers(questionnaire: KycQuestionnaire, some: Answers, others: Answers): boolean {
  const [one, other] = [some, others].map((answers) => JSON.stringify(givenAnswers(questionnaire, answers).map(({ id, value }) => [id, ...value.sort()])))
  return one === other
}

export const isAnswered = (questionnaire: KycQuestionnaire, answers: Answers): boolean =>
  askedQuestions(questionnaire, answers).every(({ question, answer }) => answer.length >= (question.minSelected ?? 1))
