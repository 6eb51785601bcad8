import { icon, line, solid } from '../icon'

export const AppleIcon = icon({}, solid('M3 12a9 9 0 1 1 18 0 9 9 0 1 1-18 0z'))

/** Stands on a button among icons of 20. */
export const PasskeyIcon = icon({}, line('M5 7a4 4 0 1 1 8 0 4 4 0 1 1-8 0zM2.5 20a6.5 6.5 0 0 1 8-6.3M15 12.5a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0zM17.5 15v6M17.5 18.5h2'))

// The next three stand above one another, with texts beside them.
const inRows = { size: 28 }

export const DevicePasskeyIcon = icon(inRows, line('M9 3h6a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3h-6a3 3 0 0 1-3-3v-12a3 3 0 0 1 3-3zM10 9a2 2 0 1 1 4 0 2 2 0 1 1-4 0zM12 11v5M12 14h1.5'))

export const LockOutlineIcon = icon(inRows, line('M7 11h10a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-10a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM7 11V8a5 5 0 0 1 10 0v3M12 15v2'))

export const PasswordFingerprintIcon = icon(inRows, line('M6 6h12a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-6a3 3 0 0 1 3-3zM7.5 12v.01M12 12v.01M16.5 12v.01'))
