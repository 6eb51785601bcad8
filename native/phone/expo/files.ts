/*
 * Plays a file system in one map from address to content, which the file objects, the uploads and
 * the camera share. Objects hold only their address, so two of them with the same address see the
 * same content. Content is a string in which one character stands for one byte, and this is how
 * pictures pass through it. An upload turns its file into a multipart body and hands that to the
 * host.
 */
import { host, kept } from '../host'
import { SharedObject } from './emitters'

/** Contents by address, in memory. */
export const files = new Map(kept.files)

class Entry extends SharedObject {
  constructor(readonly uri: string) {
    super()
  }
  get exists() {
    return files.has(this.uri)
  }
  get size() {
    return files.get(this.uri)?.length ?? 0
  }
  validatePath() {}
  create() {
    // Even an empty string counts as an entry, and this is what makes `exists` true.
    files.set(this.uri, '')
  }
  delete() {
    files.delete(this.uri)
  }
}

class StoredFile extends Entry {
  write(content: string) {
    files.set(this.uri, content)
  }
  textSync() {
    // A missing file reads as empty text here, whereas an upload of it is rejected.
    return files.get(this.uri) ?? ''
  }
  async text() {
    return this.textSync()
  }
}

class Directory extends Entry {
  listAsRecords() {
    return [...files.keys()].filter((uri) => uri.startsWith(this.uri)).map((uri) => ({ uri, isDirectory: false }))
  }
}

type Upload = { httpMethod: string; headers: Record<string, string>; fieldName: string; mimeType: string; parameters?: Record<string, string> }

const BOUNDARY = 'played'
/**
 * The blank line parts the head from the content, and the last line break lets the next boundary
 * start on its own line. As `head` goes in unchanged, the picture can add its `Content-Type` as a
 * further line.
 */
const part = (head: string, content: string) => `--${BOUNDARY}\r\nContent-Disposition: form-data; ${head}\r\n\r\n${content}\r\n`

class UploadTask extends SharedObject {
  start(url: string, { uri }: Entry, { httpMethod: method, headers, fieldName, mimeType, parameters = {} }: Upload) {
    const fields = Object.entries(parameters).map(([name, value]) => part(`name="${name}"`, value))
    const content = files.get(uri)
    if (content === undefined) return Promise.reject(new Error(`There is no file ${uri}`))
    const picture = part(`name="${fieldName}"; filename="played"\r\nContent-Type: ${mimeType}`, content)
    // Each character becomes the byte of its code, so `\xff` is sent as 255. Encoding the string
    // as UTF-8 would make two bytes of it and spoil the picture.
    const body = Uint8Array.from(`${fields.join('')}${picture}--${BOUNDARY}--\r\n`, (sign) => sign.charCodeAt(0))
    const all = [...Object.entries(headers ?? {}), ['Content-Type', `multipart/form-data; boundary=${BOUNDARY}`]] as [string, string][]
    return new Promise((resolve, reject) =>
      host.send({ url, method, headers: all, body }, (answer) => {
        // Only a failed transfer rejects; an answer with status 500 still resolves, and the app
        // has to look at the status.
        if (answer.error !== undefined) reject(new Error(answer.error))
        else resolve({ status: answer.status, headers: Object.fromEntries(answer.headers), body: answer.text })
      }),
    )
  }
}

export const FileSystem = {
  documentDirectory: 'file:///documents/',
  cacheDirectory: 'file:///cache/',
  bundleDirectory: 'file:///bundle/',
  info: (uri: string) => ({ exists: files.has(uri), isDirectory: uri.endsWith('/') }),
  FileSystemFile: StoredFile,
  FileSystemDirectory: Directory,
  FileSystemUploadTask: UploadTask,
}
