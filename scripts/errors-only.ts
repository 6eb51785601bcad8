import { stripVTControlCharacters } from 'node:util'

/** " WARN  …", "Web  ERROR  …", "error: …", "Web Bundled …". All other lines go on with the message before. */
const BEGINS = /^(?:\w+ )? ([A-Z]+) |^(error|warning): |^\w+ Bundl/

/** Of all that the bundler says, leaves the errors, with their code and call stack. */
export function errorsOnly(): (said: string) => string {
  let isError = false
  const belongs = (line: string) => {
    const begins = BEGINS.exec(stripVTControlCharacters(line))
    if (begins) isError = /error/i.test(begins[1] ?? begins[2] ?? '')
    return isError
  }
  return (said) =>
    said
      .split(/(?<=\n)/)
      .filter(belongs)
      .join('')
}
