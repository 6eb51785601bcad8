import { getDocumentAsync } from 'expo-document-picker'

export type PickedDocument = { address: string; name: string; bytes?: number }

/** Lets the person choose a PDF, and gives a copy of it in the cache. null: they closed the page of the system. */
export async function pickPdf(): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ type: 'application/pdf', copyToCacheDirectory: true })
  const picked = assets?.[0]
  return picked ? { address: picked.uri, name: picked.name, bytes: picked.size } : null
}
