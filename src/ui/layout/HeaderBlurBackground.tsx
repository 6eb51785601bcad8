import type { SharedValue } from 'react-native-reanimated'
import { Frost, SOFT_EDGE, type BlurTarget } from '@/platform/frost'
import { useHeaderBlurStyle } from '../drawer/collapsing-header'
import { Overlay } from '../Overlay'

/** Fills a header and reaches a little below it, so that the frost ends without a line. */
export function HeaderBlurBackground({ scrollY, blurTarget }: { scrollY: SharedValue<number>; blurTarget: BlurTarget }) {
  const fadeIn = useHeaderBlurStyle(scrollY)
  return (
    <Overlay style={{ bottom: -SOFT_EDGE }}>
      <Frost blurTarget={blurTarget} fade="bottom" style={fadeIn} />
    </Overlay>
  )
}
