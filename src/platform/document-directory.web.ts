import type * as phone from './document-directory'
import { played } from './device.web'

const PREFIX = 'documents/'

const directory = played('documents', {
  refuses: false,
  /** Empties the directory and starts the app anew. The secure storage stays, as a phone may have it. */
  reinstall() {
    Object.keys(localStorage)
      .filter((key) => key.startsWith(PREFIX))
      .forEach((key) => localStorage.removeItem(key))
    location.reload()
  },
})

function path(name: string): string {
  if (directory.refuses) throw new Error('The document directory cannot be used')
  return PREFIX + name
}

export const fileExists: typeof phone.fileExists = async (name) => localStorage.getItem(path(name)) !== null

export const createEmptyFile: typeof phone.createEmptyFile = async (name) => localStorage.setItem(path(name), '')
