import { File, Paths } from 'expo-file-system'

/** The address of a file that the system may delete when it needs the room. */
export const cachedFile = (name: string): string => new File(Paths.cache, name).uri

/** Replaces what is at the address. A refusal fails, and saves nothing. */
export async function downloadFile(url: string, address: string, headers: Record<string, string>): Promise<void> {
  await File.downloadFileAsync(url, new File(address), { headers, idempotent: true })
}
