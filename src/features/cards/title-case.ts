/** "VIRTUAL" as in "Virtual". */
export const titleCase = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()
