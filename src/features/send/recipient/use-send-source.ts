import type { SendSource } from '@/features/recipients'
import { useRouteParams } from '@/navigation'

/** What the page's address narrows the send to. */
export function useSendSource(): SendSource | undefined {
  const { sendSource: source } = useRouteParams()
  return source === 'fiat' || source === 'crypto' ? source : undefined
}
