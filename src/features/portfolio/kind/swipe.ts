const SWIPE_DISTANCE = 48
const SWIPE_VELOCITY = 500

/** How many kinds further a swipe leads; distance or speed is enough. */
export function swipedBy({ translationX, velocityX }: { translationX: number; velocityX: number }): 1 | 0 | -1 {
  if (translationX <= -SWIPE_DISTANCE || velocityX <= -SWIPE_VELOCITY) return 1
  if (translationX >= SWIPE_DISTANCE || velocityX >= SWIPE_VELOCITY) return -1
  return 0
}
