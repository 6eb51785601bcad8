import { useWindowSize } from '@/platform/window-size'

/** Where a page with a picture has to make do with smaller words. */
export const useLowWindow = (): boolean => useWindowSize().height < 640
