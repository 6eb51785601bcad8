import { played } from './device.web'

/** The played phone's cache: a button in the panel opens each file, and all go with the page. */
const buttons = played<Record<string, () => void>>('cachedFiles', {})

export function writeFile(address: string, content: Blob): void {
  buttons[address.slice(address.lastIndexOf('/') + 1)] = () => void window.open(URL.createObjectURL(content))
}
