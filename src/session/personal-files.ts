import { cachedFile, deleteCachedFiles, deleteTakenFiles } from '@/platform/cached-files'
import { onSessionEnd } from './session-end'

const KINDS = ['receipt', 'statement'] as const

/** The address of a document about the person. The system may delete it earlier, and the session's end always does. */
export const personalFile = (kind: (typeof KINDS)[number], name: string): string => cachedFile(`${kind}_${name}.pdf`)

/** Also those of earlier launches. */
export const deletePersonalFiles = (): void => KINDS.forEach((kind) => deleteCachedFiles(`${kind}_`))

onSessionEnd('personal files', deletePersonalFiles)
onSessionEnd('taken files', deleteTakenFiles)
