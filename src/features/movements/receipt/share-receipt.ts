import { moveFile } from '@/platform/cached-files'
import { printToPdf } from '@/platform/printed-pages'
import { canShareFiles, shareFile } from '@/platform/shared-files'
import { personalFile } from '@/session'

/** Ids come from outside, and must not lead out of the folder. */
const receiptFile = (transactionId: string): string => personalFile('receipt', transactionId.replace(/[^A-Za-z0-9._-]/g, '_'))

/** Done once the system's sheet has gone. The same receipt is always the same file. */
export async function shareReceipt(html: string, transactionId: string, dialogTitle: string): Promise<void> {
  if (!(await canShareFiles())) throw new Error('This device cannot share files')
  const file = receiptFile(transactionId)
  await moveFile(await printToPdf(html), file)
  await shareFile(file, { mimeType: 'application/pdf', UTI: 'com.adobe.pdf', dialogTitle })
}
