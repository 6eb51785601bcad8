import { memo } from 'react'
import Svg, { Circle } from 'react-native-svg'
import { colors } from '../tokens/palette'

/** A dot at a fraction of the width and height, with its radius in points. */
export type SparklePoint = { x: number; y: number; r: number; opacity: number }

export type SparkleCirclesProps = { points: readonly SparklePoint[]; width: number; height: number }

export const SparkleCircles = memo(function SparkleCircles({ points, width, height }: SparkleCirclesProps) {
  return (
    <Svg width={width} height={height} style={{ position: 'absolute', left: 0, top: 0 }}>
      {points.map(({ x, y, r, opacity }, index) => (
        <Circle key={index} cx={x * width} cy={y * height} r={r} fill={colors.text.primary} opacity={opacity} />
      ))}
    </Svg>
  )
})
