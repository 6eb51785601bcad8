import type { Ref } from 'react'
import { View } from 'react-native'
import { useLayoutWidth } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import { KYC_CAPTURE_SHAPES, type CaptureShape } from './frame-shapes'

const MASK = 'rgba(6, 7, 10, 0.72)'
/** Reaches beyond every edge of the tallest phone. */
const REACH = 1200
const BORDER = 1.5

type CaptureFrameProps = { ref: Ref<View>; shape: CaptureShape; isReady: boolean }

/** The clear window. All around it the picture is darkened by one border without seams. */
export function CaptureFrame({ ref, shape, isReady }: CaptureFrameProps) {
  const { inset, aspectRatio, radius } = KYC_CAPTURE_SHAPES[shape]
  const height = (useLayoutWidth().width - 2 * inset) / aspectRatio
  const mask = { position: 'absolute', inset: -REACH - BORDER, borderWidth: REACH, borderRadius: REACH + radius, borderColor: MASK } as const
  const edge = { borderWidth: BORDER, borderRadius: radius, borderColor: isReady ? colors.accent.green : 'rgba(255,255,255,0.9)' }
  return (
    // Where long words leave too little room, the frame keeps its shape and gets smaller.
    <View style={{ height, flexShrink: 1, alignItems: 'center' }}>
      <View ref={ref} style={[{ height: '100%', aspectRatio }, edge]}>
        <View pointerEvents="none" style={mask} />
      </View>
    </View>
  )
}
