import type * as phone from './file-upload'

export const uploadFile: typeof phone.uploadFile = async (address, url, { mimeType, parameters = {} }, headers) => {
  const content = await (await fetch(address)).arrayBuffer()
  const body = new FormData()
  Object.entries(parameters).forEach(([name, value]) => body.append(name, value))
  body.append('file', new Blob([content], { type: mimeType }), `file.${mimeType.split('/')[1]}`)
  // The browser names the form's type itself, since only it knows the boundary between the fields.
  const response = await fetch(url, { method: 'POST', headers, body })
  return { status: response.status, body: await response.text() }
}
