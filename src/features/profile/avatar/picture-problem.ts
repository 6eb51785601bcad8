import type { PickedPicture } from '@/platform/pictures'

const ACCEPTED = ['image/jpeg', 'image/png', 'image/webp']
const MAX_BYTES = 5 * 1024 * 1024

/** Why the backend would refuse a picture. A phone that does not tell type or size leaves it to the backend. */
export function pictureProblem({ mimeType, bytes }: PickedPicture): 'errorUnsupported' | 'errorTooLarge' | null {
  if (mimeType && !ACCEPTED.includes(mimeType)) return 'errorUnsupported'
  return bytes && bytes > MAX_BYTES ? 'errorTooLarge' : null
}
