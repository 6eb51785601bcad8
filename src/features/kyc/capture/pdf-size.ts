/**
 * Labels a PDF with its size, where 0 bytes still read 1 KB.
 */
const MiB = 1024 * 1024

/** "PDF · 1.5 MB" */
export function pdfLine(bytes?: number): string {
  if (bytes === undefined) return 'PDF'
  return `PDF · ${bytes >= MiB ? `${(Math.round((bytes / MiB) * 10) / 10).toFixed(1)} MB` : `${Math.max(1, Math.round(bytes / 1024))} KB`}`
}
