/** To be called when a drag begins on something that holds buttons. A phone presses none of them by itself. */
export function ignoreClickOfDrag(): void {
  'worklet'
}
