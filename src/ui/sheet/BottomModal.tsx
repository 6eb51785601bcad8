import { use, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { playImpact } from '@/platform/haptics'
import { ModalWindow } from '@/platform/ModalWindow'
import { dismissKeyboard } from '../dismiss-keyboard'
import { useSheetLock } from './app-lock'
import { PageInFront } from './page-in-front'
import { createPresentedSheet } from './presented-sheet'
import { hasWindow } from './sheet-phases'
import { SheetPresenterContext, SheetSurface, type SheetSurfaceProps } from './SheetSurface'

export type BottomModalProps = SheetSurfaceProps & {
  open: boolean
  /** Only ever called with false, when the user asks to close. The sheet stays until `open` changes. */
  onOpenChange: (open: boolean) => void
  /** What screen readers call the sheet. */
  name?: string
  haptic?: 'soft' | 'hard' | 'none'
  /** Without it neither the backdrop nor the system's back request closes the sheet. */
  dismissible?: boolean
  /** Accepted for callers that still name it; without effect. */
  overlapHomeIndicator?: boolean
}

export function BottomModal({ open, onOpenChange, name, haptic = 'soft', dismissible = true, overlapHomeIndicator: _, ...surface }: BottomModalProps) {
  const isLocked = useSheetLock((lock) => lock.isLocked)
  const shown = use(PageInFront) && open && !isLocked
  const parent = use(SheetPresenterContext)
  const [sheet] = useState(() => createPresentedSheet(parent))
  const windowVisible = useStore(sheet.store, hasWindow)
  const { animationType, avoidKeyboard = false } = surface

  useLayoutEffect(() => () => sheet.send('leave'), [sheet])
  useLayoutEffect(() => {
    if (shown) sheet.send('show')
    else sheet.send(animationType === 'none' ? 'hide at once' : 'hide')
  }, [sheet, shown, animationType])

  useEffect(() => {
    if (shown && haptic !== 'none') playImpact(haptic === 'hard' ? 'heavy' : 'soft')
  }, [shown, haptic])

  useEffect(() => {
    if (shown && !avoidKeyboard) dismissKeyboard()
  }, [shown, avoidKeyboard])

  const latest = useRef({ shown, onOpenChange })
  useLayoutEffect(() => {
    latest.current = { shown, onOpenChange }
  })
  const close = useCallback(() => {
    // A second tap while the sheet is already leaving asks for nothing new.
    if (latest.current.shown) latest.current.onOpenChange(false)
  }, [])
  const closeIfDismissible = () => {
    if (dismissible) close()
  }

  return (
    <ModalWindow visible={windowVisible} name={name} onBackRequest={closeIfDismissible} onDismissed={() => sheet.send('window gone')}>
      <SheetSurface {...surface} shown={shown} onAskToClose={closeIfDismissible} onDragAway={close} />
    </ModalWindow>
  )
}
