/** To be called once a touch has done its work: by a tap, or by a drag that began on something with buttons. A phone presses nothing more by itself. */
export function ignoreNextClick(): void {
  'worklet'
}
