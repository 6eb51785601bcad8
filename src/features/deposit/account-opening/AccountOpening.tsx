import { createContext, type ReactNode } from 'react'
import { useOpenVirtualAccount } from '@/api'

/** The one that is under way, or has ended unseen. */
export const OpeningContext = createContext<ReturnType<typeof useOpenVirtualAccount> | null>(null)

/** Stands around the drawer's window: the lock takes that away, and an account may be on its way then. */
export const AccountOpening = ({ children }: { children: ReactNode }) => <OpeningContext value={useOpenVirtualAccount()}>{children}</OpeningContext>
