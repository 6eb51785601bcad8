import { useSheetPresenterStore } from './sheet/sheet-counts'

/** A field beneath a sheet's window cannot take the focus. `place` is what the sheets lie above: the page, or a sheet by its id. Gives back what calls it off. */
export function onceSheetsAreGone(act: () => void, place = 'root'): () => void {
  let frame = 0
  const look = () => {
    if (frame || useSheetPresenterStore.getState().busy[place]) return
    // The system may still put the focus back where it was before.
    frame = requestAnimationFrame(act)
  }
  const stopListening = useSheetPresenterStore.subscribe(look)
  look()
  return () => {
    stopListening()
    cancelAnimationFrame(frame)
  }
}
