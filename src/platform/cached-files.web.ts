import type * as phone from './cached-files'
import { isSuccess } from './http'
import { deleteFile, deleteWrittenFiles, isWritten, moveWrittenFile, writeFile } from './memory-files.web'

export const cachedFile: typeof phone.cachedFile = (name) => `memory:///cache/${name}`

export const downloadFile: typeof phone.downloadFile = async (url, address, headers, signal) => {
  const response = await fetch(url, { headers, signal })
  // fetch does not fail on a 404, so the status is checked before the write, and a refusal leaves
  // the address untouched.
  if (!isSuccess(response.status)) throw new Error(`Unable to download a file: response has status ${response.status}`)
  writeFile(address, await response.blob())
}

export const moveFile: typeof phone.moveFile = async (from, to) => moveWrittenFile(from, to)

export const isCached: typeof phone.isCached = isWritten

export const deleteCachedFile: typeof phone.deleteCachedFile = deleteFile

export const deleteCachedFiles: typeof phone.deleteCachedFiles = deleteWrittenFiles

/** They go with the page. */
export const deleteTakenFiles: typeof phone.deleteTakenFiles = () => {}
