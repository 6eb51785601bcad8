import { drawSystemDialog } from './system-dialog.web'

/** "askAgain": refused once. "refused": only the system's settings can change that. */
export const ANSWERS = ['ask', 'askAgain', 'granted', 'refused'] as const
export type Answer = (typeof ANSWERS)[number]

/** Like a phone that asks again after a first refusal, and never after a second one. */
export async function answerTo(before: Answer, title: string): Promise<Answer> {
  if (before === 'granted' || before === 'refused') return before
  const isGranted = (await drawSystemDialog({ title, buttons: ["Don't allow", 'Allow'], coversApp: true })) === 1
  return isGranted ? 'granted' : before === 'ask' ? 'askAgain' : 'refused'
}
