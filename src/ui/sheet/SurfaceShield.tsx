import { TouchShield } from '../TouchShield'
import { useUncoveredStore } from './sheet-counts'

/** For a whole page or sheet, which comes under the finger not only when it arrives, but also each time something above it closes. */
export function SurfaceShield({ since }: { since: string | number }) {
  const uncovered = useUncoveredStore(({ times }) => times)
  return <TouchShield since={`${since} ${uncovered}`} />
}
