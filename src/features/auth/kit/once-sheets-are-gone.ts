import { useSheetPresenterStore } from '@/ui/sheet/sheet-counts'

/** A field beneath a sheet's window cannot take the focus. Gives back what calls it off. */
export function onceSheetsAreGone(act: () => void): () => void {
  let frame = 0
  const look = () => {
    if (frame || Object.values(useSheetPresenterStore.getState().busy).some((count) => count > 0)) return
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
