import { writeFile } from './memory-files.web'
import type * as phone from './printed-pages'

let printed = 0

/** A browser prints on paper only, so the file holds the page itself. */
export const printToPdf: typeof phone.printToPdf = async (html) => {
  const address = `memory:///cache/Print/${(printed += 1)}.pdf`
  writeFile(address, new Blob([html], { type: 'text/html;charset=utf-8' }))
  return address
}
