/*
 * Opens the gallery or the PDF picker and hands the choice to the caller in one common shape. Both
 * ways run through the same function, which lets only one picker be open at a time and turns a
 * failure into a log entry.
 */
import { useRef } from 'react'
import { pickPdf } from '@/platform/documents'
import { logWarning } from '@/platform/log'
import { pickWholePicture } from '@/platform/pictures'
import { pickWithPermission, withoutAutoLock } from '@/session'
import { PDF, type CapturedFile } from './captured-file'

async function pickFromGallery(): Promise<CapturedFile | null> {
  const picture = await pickWithPermission('gallery', pickWholePicture)
  return picture && { uri: picture.address, mimeType: picture.mimeType ?? 'image/jpeg' }
}

async function pickPaper(): Promise<CapturedFile | null> {
  const paper = await withoutAutoLock(pickPdf)
  return paper && { uri: paper.address, mimeType: PDF, name: paper.name, size: paper.bytes }
}

/** Whoever closes a picker has changed nothing, and neither has a picker that fails. */
export function usePickers(onPicked: (file: CapturedFile) => void) {
  // A ref, since a second tap can come before the next render and must still be stopped.
  const isOpen = useRef(false)
  const open = async (pick: () => Promise<CapturedFile | null>) => {
    if (isOpen.current) return
    isOpen.current = true
    try {
      const file = await pick()
      if (file) onPicked(file)
    } catch (error) {
      logWarning('[kyc] nothing picked', error)
    } finally {
      // After a failure too, or no picker would open again.
      isOpen.current = false
    }
  }
  return { pickPicture: () => void open(pickFromGallery), pickPdf: () => void open(pickPaper) }
}
