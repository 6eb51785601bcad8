/** How long the app's fades and page changes take, in milliseconds. */
export const appTransitionDuration = 450
