/*
 * Strokes the pictures for unlocking, signing in and hiding, with default options throughout.
 * `PasskeyIcon` and `UnlockIcon` have namesakes in the onboarding set that are drawn differently.
 */
import { icon, line } from './icon'

export const FaceIdIcon = icon(
  {},
  line('M3 8V6a3 3 0 0 1 3-3h2M16 3h2a3 3 0 0 1 3 3v2M21 16v2a3 3 0 0 1-3 3h-2M8 21H6a3 3 0 0 1-3-3v-2M8 9v1M16 9v1M12.5 9v3.5h-1M8.5 15.5a5 5 0 0 0 7 0'),
)

/**
 * The four corner brackets repeat those of `FaceIdIcon`, so a change to one frame belongs in the
 * other too.
 */
export const FaceScanIcon = icon(
  {},
  line('M3 8V6a3 3 0 0 1 3-3h2M16 3h2a3 3 0 0 1 3 3v2M21 16v2a3 3 0 0 1-3 3h-2M8 21H6a3 3 0 0 1-3-3v-2M3 12h18M9 8v.01M15 8v.01M9 16a4.5 4.5 0 0 0 6 0'),
)

export const FingerprintIcon = icon(
  {},
  line(
    'M12 11v2.5c0 2.8-.5 5.2-1.5 7.5M8 17.5c.4-1.3.5-2.6.5-4V11a3.5 3.5 0 0 1 7 0v2.5c0 2.3-.2 4.5-.8 6.5M4 14.5V11a8 8 0 0 1 13-6.2M19.5 8.5c.3.8.5 1.6.5 2.5v2.5c0 1.2-.1 2.4-.3 3.5',
  ),
)

/**
 * The shaft starts at 11.5 12.5, about 4.95 from the centre of the bow, and so meets its ring of
 * radius 5.
 */
export const KeyIcon = icon({}, line('M3 16a5 5 0 1 1 10 0 5 5 0 1 1-10 0zM11.5 12.5 21 3M16.5 7.5l3 3'))

export const PasskeyIcon = icon(
  {},
  line('M5 7a4 4 0 1 1 8 0 4 4 0 1 1-8 0zM2.5 20a6.5 6.5 0 0 1 8-6.3M15 12.5a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0zM17.5 15v6M17.5 18.5h2'),
)

export const LockIcon = icon({}, line('M6.8 11h10.4a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-10.4a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM7 11V8a5 5 0 0 1 10 0v3M12 15v2'))

/**
 * Same body as `LockIcon`, so the two can swap without a jump; the shackle ends in the air at 16.6
 * 6.
 */
export const UnlockIcon = icon({}, line('M6.8 11h10.4a3 3 0 0 1 3 3v4a3 3 0 0 1-3 3h-10.4a3 3 0 0 1-3-3v-4a3 3 0 0 1 3-3zM7 11V8a5 5 0 0 1 9.6-2M12 15v2'))

export const PinCodeIcon = icon({}, line('M6 5.8h12a3 3 0 0 1 3 3v6.4a3 3 0 0 1-3 3h-12a3 3 0 0 1-3-3v-6.4a3 3 0 0 1 3-3zM7.5 12v.01M12 12v.01M16.5 12v.01'))

export const EyeIcon = icon({}, line('M3 12c1.8-4.2 5.1-7 9-7s7.2 2.8 9 7c-1.8 4.2-5.1 7-9 7s-7.2-2.8-9-7zM9 12a3 3 0 1 1 6 0 3 3 0 1 1-6 0z'))

/**
 * The outline is broken near 6 6 and 17 17, where the slash crosses it.
 */
export const EyeOffIcon = icon(
  {},
  line('M10 5.2c.6-.1 1.3-.2 2-.2 3.9 0 7.2 2.8 9 7-.6 1.4-1.4 2.6-2.4 3.7M14.5 18.6c-.8.3-1.6.4-2.5.4-3.9 0-7.2-2.8-9-7 .8-1.9 1.9-3.5 3.3-4.7M4 4l16 16'),
)
