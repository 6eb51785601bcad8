import { Refusal, type Json } from './area'

/** What the lists of saved friends, wallets and banks have in common. */
export function found<T extends { id: string }>(list: T[], id: string | undefined): T {
  const contact = list.find((one) => one.id === id)
  if (!contact) throw new Refusal(404, 'This contact no longer exists.')
  return contact
}

export function remove<T extends { id: string }>(list: T[], id: string | undefined) {
  list.splice(list.indexOf(found(list, id)), 1)
  return {}
}

/** Adds to the end, unless it is there. */
export function save<T>(list: T[], contact: T, isSame: (saved: T) => boolean): T {
  if (list.some(isSame)) throw new Refusal(409, 'This contact is already saved.')
  list.push(contact)
  return contact
}

export const readLabel = (label: Json): string => {
  if (typeof label !== 'string' || !label.trim() || label.length > 100) throw new Refusal(422, 'Give this contact a name.')
  return label
}
