import type { ReactNode } from 'react'

/** "in": a new page; "back": one that is uncovered again. null: it stands there at once. */
export type PageArrival = { count: number; comes: 'in' | 'back' | null }

/** A phone's router moves the pages itself. */
export const PageMotion = ({ children }: { arrival: PageArrival; children: ReactNode }) => children
