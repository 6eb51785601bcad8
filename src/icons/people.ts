/*
 * Draws people and the papers that identify them. They are stroked with default options, except
 * for the filled `UsersIcon`.
 */
import { icon, line, muted, solid } from './icon'

export const UserIcon = icon({}, line('M7 8a5 5 0 1 1 10 0 5 5 0 1 1-10 0zM3.5 21a8.5 8.5 0 0 1 17 0'))

/**
 * The second figure starts at 16 with a curved edge, so it seems to stand behind the first.
 */
export const UsersIcon = icon(
  { size: 24, tint: muted },
  solid(
    'M4.5 7.5a4.5 4.5 0 1 1 9 0 4.5 4.5 0 1 1-9 0zM1 20a8 7 0 0 1 16 0 1 1 0 0 1-1 1H2a1 1 0 0 1-1-1zM14 8.5a3.5 3.5 0 1 1 7 0 3.5 3.5 0 1 1-7 0zM16 13.6c4-.6 7 2.1 7 5.4a1 1 0 0 1-1 1h-3a9 9 0 0 0-3-6.4z',
  ),
)

export const ContactIcon = icon(
  {},
  line(
    'M8 3h10a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3h-10a3 3 0 0 1-3-3v-12a3 3 0 0 1 3-3zM3 9h2M3 15h2M12 9a1 1 0 1 1 2 0 1 1 0 1 1-2 0zM9.5 16c.5-1.9 1.7-3 3.5-3s3 1.1 3.5 3',
  ),
)

export const IdentityIcon = icon(
  {},
  line(
    'M6 5h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-8a3 3 0 0 1 3-3zM7.75 9.75a1 1 0 1 1 2 0 1 1 0 1 1-2 0zM6.5 15.5c.4-1 1.2-1.5 2.25-1.5s1.85.5 2.25 1.5M15 9.8h2.5M15 14.2h2.5',
  ),
)

export const PassportIcon = icon({}, line('M8 3h8a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3h-8a3 3 0 0 1-3-3v-12a3 3 0 0 1 3-3zM9 10a3 3 0 1 1 6 0 3 3 0 1 1-6 0zM9 17h6'))

/**
 * The shoulder line breaks off at 10.5, which leaves room for the heart that begins at 14.
 */
export const PreferredNameIcon = icon({}, line('M5 8a5 5 0 1 1 10 0 5 5 0 1 1-10 0zM2.5 21a7.5 7.5 0 0 1 8-7M17 21l-3-3a2 2 0 0 1 3-2.6 2 2 0 0 1 3 2.6z'))
