import { Overlay } from '../Overlay'
import { colors } from '../tokens/palette'
import { LayoutGlow } from './LayoutGlow'

/** Comes first inside a blur target: a frost over nothing would show nothing. */
export function BlurTargetBackdrop({ glow = false }: { glow?: boolean }) {
  return (
    <>
      <Overlay style={{ backgroundColor: colors.surface.primary }} />
      {glow && <LayoutGlow />}
    </>
  )
}
