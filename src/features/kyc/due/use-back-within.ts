import { useBackRules } from '@/navigation/use-back-rules'

/** Several pages share a step. The phone's own Back leads where the arrow of the page in front does. null: out of the step. */
export const useBackWithin = (back: (() => void) | null): void =>
  useBackRules(() => {
    back?.()
    return back !== null
  }, back === null)
