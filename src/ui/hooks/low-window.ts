import { useWindowSize } from '@/platform/window-size'

/** Where pictures and notes have to make do with less room. */
export const useLowWindow = (below = 640): boolean => useWindowSize().height < below
