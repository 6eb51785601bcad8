import { played } from './device.web'

/** The played phone's cache: a button in the panel opens each file, and all go with the page. */
const buttons = played<Record<string, () => void>>('cachedFiles', {})

const contents = new Map<string, Blob>()

/** As the system does when it needs the room. */
played('cache', { empty: () => deleteWrittenFiles('') })

const nameOf = (address: string) => address.slice(Math.max(address.lastIndexOf('/'), address.lastIndexOf('#')) + 1)

export function writeFile(address: string, content: Blob): void {
  contents.set(address, content)
  buttons[nameOf(address)] = () => void window.open(URL.createObjectURL(content))
}

/** Gives an address that pages and requests can read, with the name behind it. */
export function writeTemporaryFile(name: string, content: Blob): string {
  const address = `${URL.createObjectURL(content)}#${encodeURIComponent(name)}`
  writeFile(address, content)
  return address
}

export function moveWrittenFile(from: string, to: string): void {
  const content = contents.get(from)
  if (!content) throw new Error(`There is no file ${from}`)
  deleteFile(from)
  writeFile(to, content)
}

export const isWritten = (address: string): boolean => contents.has(address)

export function deleteFile(address: string): void {
  if (address.startsWith('blob:')) URL.revokeObjectURL(address.split('#')[0]!)
  contents.delete(address)
  delete buttons[nameOf(address)]
}

export function deleteWrittenFiles(start: string): void {
  for (const address of contents.keys()) if (nameOf(address).startsWith(start)) deleteFile(address)
}
