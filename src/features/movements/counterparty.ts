/*
 * Small text helpers for showing the other side of a movement: a short address, a full name and
 * initials.
 */
import type { TransactionHistoryItem } from '@/api'

/**
 * Twelve characters "abcdefghijkl" become "abcd…ijkl"; up to ten stay whole.
 */
export const shortenAddress = (text: string): string => (text.length > 10 ? `${text.slice(0, 4)}…${text.slice(-4)}` : text)

export const counterpartyFullName = ({ counterpartyFirstName, counterpartyLastName }: TransactionHistoryItem): string =>
  [counterpartyFirstName, counterpartyLastName].filter(Boolean).join(' ').trim()

/** Of the first and the last word. */
export function initialsFrom(name: string): string {
  // A blank name gives one empty word, which ends as "?".
  const words = name.trim().split(/\s+/)
  const ends = words.length > 1 ? [words[0], words.at(-1)] : words
  return (
    ends
      .map((word = '') => [...word][0] ?? '')
      .join('')
      .toUpperCase() || '?'
  )
}
