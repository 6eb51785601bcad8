import { File, UploadType } from 'expo-file-system'

export type UploadForm = {
  mimeType: string
  /** Further fields beside the file. */
  parameters?: Record<string, string>
}

export type UploadAnswer = { status: number; body: string }

/** Posts a local file as a form whose field "file" holds it. */
export const uploadFile = (address: string, url: string, form: UploadForm, headers: Record<string, string>): Promise<UploadAnswer> =>
  new File(address).upload(url, { ...form, headers, httpMethod: 'POST', uploadType: UploadType.MULTIPART, fieldName: 'file', sessionType: 'foreground' })
