/*
 * Outlines a speech bubble with a tail and two eyes.
 */
import { icon, line } from '../icon'

export const DiscordIcon = icon({}, line('M6 4h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-5l-5 4v-4H6a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3zM9 11v.01M15 11v.01'))
