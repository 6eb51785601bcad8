import { Directory, File, Paths } from 'expo-file-system'

/** The address of a file that the system may delete when it needs the room. */
export const cachedFile = (name: string): string => new File(Paths.cache, name).uri

/** Replaces what is at the address. A refusal fails, and saves nothing. */
export async function downloadFile(url: string, address: string, headers: Record<string, string>, signal?: AbortSignal): Promise<void> {
  await File.downloadFileAsync(url, new File(address), { headers, idempotent: true, signal })
}

/** Replaces what is at the new address. */
export const moveFile = (from: string, to: string): Promise<void> => new File(from).move(new File(to), { overwrite: true })

export const isCached = (address: string): boolean => new File(address).exists

/** Of a file that is gone already, nothing is said. */
export function deleteCachedFile(address: string): void {
  const file = new File(address)
  if (file.exists) file.delete()
}

/** All whose names begin so. */
export function deleteCachedFiles(start: string): void {
  for (const entry of new Directory(Paths.cache).list()) if (entry instanceof File && entry.name.startsWith(start)) entry.delete()
}

/** What the camera and the pickers have written. Whoever asked for it deletes it, unless the system has ended the app before. */
export function deleteTakenFiles(): void {
  deleteCachedFiles('nitro_image_')
  for (const picker of ['ImagePicker', 'DocumentPicker']) {
    const folder = new Directory(Paths.cache, picker)
    if (folder.exists) folder.delete()
  }
}
