import type * as phone from './chosen'

/** Browsers know pressed buttons, and no selected ones. */
export const chosen: typeof phone.chosen = (isChosen) => ({ 'aria-pressed': isChosen })

export const tellChosen: typeof phone.tellChosen = (row, index) =>
  (row as unknown as HTMLElement | null)?.querySelectorAll('[role="button"]').forEach((button, at) => button.setAttribute('aria-pressed', String(at === index)))
