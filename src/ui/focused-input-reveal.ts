import { createContext, useContext } from 'react'

/** What a form offers to the fields inside it, so that the focused one is brought into view. */
export type FocusedInputReveal = { onInputFocus: () => void; onInputBlur: () => void }

const Context = createContext<FocusedInputReveal | null>(null)

/** A sheet provides null: its fields must not scroll the form behind it. */
export const FocusedInputRevealProvider = Context.Provider

export const useFocusedInputRevealContext = (): FocusedInputReveal | null => useContext(Context)
