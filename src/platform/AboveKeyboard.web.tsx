import type * as phone from './AboveKeyboard'

/** The browser's frame ends at the keyboard by itself, and so do the windows above the app. */
export const AboveKeyboard: typeof phone.AboveKeyboard = ({ children }) => <>{children}</>

export const BelowKeyboard: typeof phone.BelowKeyboard = ({ children }) => <>{children}</>

export const useEndsAtKeyboard: typeof phone.useEndsAtKeyboard = () => true
