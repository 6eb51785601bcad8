/**
 * Builds a small PDF by hand: the lines are cut into pages, written as numbered objects, and
 * followed by a table of where each object starts. Unprintable characters become question marks,
 * so one character stays one byte.
 */
const escaped = (text: string) => text.replace(/[^\x20-\x7e]/g, '?').replace(/[\\()]/g, '\\$&')

const LINES_ON_PAGE = 50

/** A document of plain lines, the first of them as its title. */
export function pdfOf(lines: string[]): Buffer {
  const pages = Array.from({ length: Math.max(1, Math.ceil(lines.length / LINES_ON_PAGE)) }, (_, page) => lines.slice(page * LINES_ON_PAGE, (page + 1) * LINES_ON_PAGE))
  // A place in this list is an object's number less one: page n, from 0, is object 4 + 2n, and its
  // text 5 + 2n.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${pages.map((_, page) => `${4 + page * 2} 0 R`).join(' ')}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier >>',
    ...pages.flatMap((page, number) => {
      // The sum is 0 for the first line of the first page alone, which makes it the title.
      const text = page.map((line, place) => `/F1 ${number + place ? 10 : 16} Tf (${escaped(line)}) Tj T*`).join('\n')
      const stream = `BT 56 780 Td 14 TL\n${text}\nET`
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + number * 2} 0 R >>`,
        `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
      ]
    }),
  ]
  let text = '%PDF-1.4\n'
  const places = objects.map((object, number) => {
    // Must be read before the object is appended, as the table needs its starting offset.
    const place = text.length
    text += `${number + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF\n`
  return Buffer.from(`${text}xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}${end}`, 'latin1')
}
