/*
 * Collects a request's bytes up to a limit and turns them into form fields, JSON or plain text.
 * The content type decides first: a multipart boundary leads to parseForm(), and anything else is
 * tried as JSON.
 */
import type { IncomingMessage } from 'node:http'
import { Refusal, type Json, type Upload } from './area'

const LIMIT = 30 * 2 ** 20

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const parts: Buffer[] = []
  let size = 0
  for await (const part of request) {
    size += part.length
    // Past the limit the rest is still read but not kept, so memory stays bounded until the
    // refusal.
    if (size <= LIMIT) parts.push(part)
  }
  if (size > LIMIT) throw new Refusal(413, 'That file is too large.')
  return Buffer.concat(parts)
}

export function parseBody(bytes: Buffer, type = ''): Json {
  if (!bytes.length) return undefined
  const boundary = /multipart\/form-data.*boundary="?([^";]+)/i.exec(type)?.[1]
  if (boundary) return parseForm(bytes, boundary)
  try {
    return JSON.parse(bytes.toString())
  } catch {
    // Only a body declared as JSON is refused; any other falls back to its text.
    if (/json/i.test(type)) throw new Refusal(400, 'The request is not valid JSON.')
    return bytes.toString()
  }
}

function parseForm(bytes: Buffer, boundary: string): Record<string, string | Upload> {
  const form: Record<string, string | Upload> = {}
  const mark = Buffer.from(`--${boundary}`)
  let start = bytes.indexOf(mark)
  while (start >= 0) {
    const end = bytes.indexOf(mark, start + mark.length)
    if (end < 0) break
    // Cuts off the line break after this boundary and the one before the next.
    const part = bytes.subarray(start + mark.length + 2, end - 2)
    const headEnd = part.indexOf('\r\n\r\n')
    const head = part.subarray(0, headEnd).toString()
    const content = part.subarray(headEnd + 4)
    // The leading space or semicolon keeps filename="..." from passing for the name.
    const name = /[; ]name="([^"]*)"/i.exec(head)?.[1]
    const filename = /filename="([^"]*)"/i.exec(head)?.[1]
    const type = /content-type:\s*(\S+)/i.exec(head)?.[1] ?? 'application/octet-stream'
    if (name) form[name] = filename === undefined ? content.toString() : { filename, type, bytes: Buffer.from(content) }
    start = end
  }
  return form
}
