import { QueryProvider } from '@/api/QueryProvider'

/** What a hook needs that draws nothing: `renderHook(useBalance, inCache)`. It loads much faster than the whole app around it. */
export const inCache = { wrapper: QueryProvider }
