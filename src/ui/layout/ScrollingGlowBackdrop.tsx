/*
 * Lays a surface colour and the glow behind scrolling content; the colour stays while the glow
 * moves.
 */
import type { SharedValue } from 'react-native-reanimated'
import { Overlay } from '../Overlay'
import { LAYOUT_GLOW_SURFACE } from './glow-gradient'
import { LayoutGlow } from './LayoutGlow'

/**
 * Given a `scrollY`, LayoutGlow does not clip itself, so the overlay does.
 */
export function ScrollingGlowBackdrop({ scrollY }: { scrollY: SharedValue<number> }) {
  return (
    <Overlay style={{ backgroundColor: LAYOUT_GLOW_SURFACE, overflow: 'hidden' }}>
      <LayoutGlow scrollY={scrollY} />
    </Overlay>
  )
}
