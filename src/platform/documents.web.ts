/*
 * Keeps the chosen PDF among the memory files and gives its address; a closed dialog's null is
 * passed on.
 */
import { chooseFile } from './choose-file.web'
import type * as phone from './documents'
import { writeTemporaryFile } from './memory-files.web'

export const pickPdf: typeof phone.pickPdf = async () => {
  const file = await chooseFile({ accept: 'application/pdf' })
  return file && { address: writeTemporaryFile(file.name, file), name: file.name, bytes: file.size }
}
