/** Groups of texts within groups. */
export type TextTable = { readonly [name: string]: string | TextTable }

/** Every text beside its dotted key, in the table's order. */
export const textsByKey = (table: TextTable, prefix = ''): [key: string, text: string][] =>
  Object.entries(table).flatMap(([name, entry]) => (typeof entry === 'string' ? [[prefix + name, entry]] : textsByKey(entry, `${prefix}${name}.`)))
