import { played } from './device.web'

/** The played phone's cache: a button in the panel opens each file, and all go with the page. */
const buttons = played<Record<string, () => void>>('cachedFiles', {})

const contents = new Map<string, Blob>()

const nameOf = (address: string) => address.slice(address.lastIndexOf('/') + 1)

export function writeFile(address: string, content: Blob): void {
  contents.set(address, content)
  buttons[nameOf(address)] = () => void window.open(URL.createObjectURL(content))
}

export function moveWrittenFile(from: string, to: string): void {
  const content = contents.get(from)
  if (!content) throw new Error(`There is no file ${from}`)
  contents.delete(from)
  delete buttons[nameOf(from)]
  writeFile(to, content)
}
