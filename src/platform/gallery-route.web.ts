/*
 * Makes the gallery stand apart from the app in browsers.
 */
import type * as phone from './gallery-route'

export const GALLERY_STANDS_ALONE: typeof phone.GALLERY_STANDS_ALONE = true
