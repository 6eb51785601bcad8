import type { CardAgreements } from '@/api'

type Document = CardAgreements['documents'][number]

/** What people have ticked or unticked here, by document. */
export type Ticks = Readonly<Record<string, boolean>>

/** A new version is another document, which nobody has accepted yet. */
const keyOf = ({ code, version }: Document): string => JSON.stringify([code, version])

/** What was accepted before is ticked until somebody unticks it. */
export const isTicked = (ticks: Ticks, document: Document): boolean => ticks[keyOf(document)] ?? document.accepted

export const toggled = (ticks: Ticks, document: Document): Ticks => ({ ...ticks, [keyOf(document)]: !isTicked(ticks, document) })

export const allTicked = (documents: readonly Document[]): Ticks => Object.fromEntries(documents.map((document) => [keyOf(document), true]))
