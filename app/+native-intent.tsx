/** The router reads this file apart from all others, so it reaches for no more than it needs. */
export { redirectSystemPath } from '@/navigation/incoming-links'
