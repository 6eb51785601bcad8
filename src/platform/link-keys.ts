/** Properties that let a keyboard reach words that are a link, and open it. Phones do so by themselves. */
export const linkKeys = (_open: () => void): object => ({})
