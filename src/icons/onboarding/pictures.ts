/*
 * Strokes its pictures on a grid of 24. Two keep the default size, and three share `inRows`, so a
 * change to that object resizes the whole group.
 */
import { icon, line } from '../icon'

export const AppleIcon = icon(
  {},
  line(
    'M12 8c1.5 0 2.5-1 4.5-1C19 7 20.5 9.5 20.5 12.5c0 4-2.5 8.5-5 8.5-1.4 0-2-.8-3.5-.8s-2.1.8-3.5.8c-2.5 0-5-4.5-5-8.5C3.5 9.5 5 7 7.5 7c2 0 3 1 4.5 1zM12 5.5c0-1.5 1-2.5 2.5-2.5',
  ),
)

/** Stands on a button among icons of 20. */
export const PasskeyIcon = icon(
  {},
  line('M5 7a4 4 0 1 1 8 0 4 4 0 1 1-8 0zM11 14H8a5 5 0 0 0-5 5 1 1 0 0 0 1 1h8.5M15 12a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0zM17.5 14.5V21M17.5 18h2'),
)

// The next three stand above one another, with texts beside them.
const inRows = { size: 28 }

export const DevicePasskeyIcon = icon(
  inRows,
  line('M9 3h6a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3h-6a3 3 0 0 1-3-3v-12a3 3 0 0 1 3-3zM10 9a2 2 0 1 1 4 0 2 2 0 1 1-4 0zM12 11v5M12 14h1.5'),
)

export const LockOutlineIcon = icon(inRows, line('M7 11h10a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-10a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM7 11V8a5 5 0 0 1 10 0v3M12 15v2'))

/**
 * The two arches have one centre, 12 11, with radii 8 and 4; moving one alone makes the print
 * lopsided.
 */
export const PasswordFingerprintIcon = icon(inRows, line('M4 13v-2a8 8 0 0 1 16 0v2M8 14v-3a4 4 0 0 1 8 0v3M12 11v3.5M6 20v.01M12 20v.01M18 20v.01'))
