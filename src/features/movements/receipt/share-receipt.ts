import { cachedFile, deleteCachedFiles, moveFile } from '@/platform/cached-files'
import { printToPdf } from '@/platform/printed-pages'
import { canShareFiles, shareFile } from '@/platform/shared-files'
import { onSessionEnd } from '@/session'

const NAME = 'receipt_'

// Also those of earlier launches.
onSessionEnd('receipts', () => deleteCachedFiles(NAME))

/** Ids come from outside, and must not lead out of the folder. */
const receiptFileName = (transactionId: string): string => `${NAME}${transactionId.replace(/[^A-Za-z0-9._-]/g, '_')}.pdf`

/** Done once the system's sheet has gone. The same receipt is always the same file. */
export async function shareReceipt(html: string, transactionId: string, dialogTitle: string): Promise<void> {
  if (!(await canShareFiles())) throw new Error('This device cannot share files')
  const file = cachedFile(receiptFileName(transactionId))
  await moveFile(await printToPdf(html), file)
  await shareFile(file, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf', dialogTitle })
}
