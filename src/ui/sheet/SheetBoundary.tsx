import type { ReactNode } from 'react'
import { FailureBoundary } from '../failure/FailureBoundary'
import { SheetFailure } from '../failure/SheetFailure'
import { BottomModal } from './BottomModal'

type SheetBoundaryProps = {
  /** What the sheet tells of. Another one begins anew. */
  record: unknown
  open: boolean
  onClose: () => void
  /** A sheet that needs its record already to be drawn at all. */
  children: ReactNode
}

/** A record that cannot be drawn costs its sheet, and not the page that keeps the sheet mounted. */
export const SheetBoundary = ({ record, open, onClose, children }: SheetBoundaryProps) => (
  <FailureBoundary
    place="sheet"
    record={record}
    otherwise={(drawAgain) => (
      <BottomModal open={open} onOpenChange={onClose}>
        <SheetFailure drawAgain={drawAgain} onClose={onClose} />
      </BottomModal>
    )}
  >
    {children}
  </FailureBoundary>
)
