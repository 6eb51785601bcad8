const MARKS = /[\s.,:/()-]/

const withoutMarks = (text: string) =>
  [...text]
    .filter((character) => !MARKS.test(character))
    .join('')
    .toLowerCase()

/** Where the caret belongs in `shown`, after `typed`, with its caret at `at`, came back in another form. */
export function keptCaret(typed: string, at: number, shown: string, isDeletion: boolean): number {
  const before = withoutMarks(typed.slice(0, at))
  const after = withoutMarks(typed.slice(at))
  const all = withoutMarks(shown)
  // What follows the caret keeps following it, unless the text was cut at its end.
  const kept = all.endsWith(after) ? all.length - after.length : Math.min(before.length, all.length)

  let caret = 0
  for (let passed = 0; passed < kept; caret++) if (!MARKS.test(shown.charAt(caret))) passed++
  // A deletion stops before a mark, so that the next one removes what stands there; typing goes on behind one that it brought.
  const stoodBeforeMark = MARKS.test(typed.charAt(at))
  if (!isDeletion && !stoodBeforeMark) while (caret < shown.length && MARKS.test(shown.charAt(caret))) caret++
  return caret
}
