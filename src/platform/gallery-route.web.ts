import type * as phone from './gallery-route'

export const HAS_GALLERY: typeof phone.HAS_GALLERY = true
