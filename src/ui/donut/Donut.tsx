import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Circle, Path, Svg } from 'react-native-svg'
import { Skeleton } from '../Skeleton'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'
import { DONUT_CHART_STROKE_WIDTH, ringIn } from './geometry'

/** How every arc is drawn, the animated ones too. */
export const ARC_STROKE = { strokeWidth: DONUT_CHART_STROKE_WIDTH, strokeLinecap: 'round', fill: 'none' } as const

export const DonutSegmentPath = ({ path, color }: { path: string; color: string }) => <Path d={path} stroke={color} {...ARC_STROKE} />

/** The ring before there is anything to lay on it. */
export function PlainRing({ size }: { size: number }) {
  const { center, radius } = ringIn(size)
  return <Circle cx={center} cy={center} r={radius} stroke={colors.surface.secondary} {...ARC_STROKE} />
}

/** A square with arcs as children and a label in the hole. */
export function Donut({ size, label, children }: { size: number; label?: ReactNode; children?: ReactNode }) {
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size}>
        {children}
      </Svg>
      <View pointerEvents="none" style={[StyleSheet.absoluteFill, { alignItems: 'center', justifyContent: 'center' }]}>
        {label}
      </View>
    </View>
  )
}

export const DonutLabel = ({ size, children }: { size: number; children: ReactNode }) => (
  <View style={{ alignSelf: 'center', alignItems: 'center', gap: 4, maxWidth: ringIn(size).labelWidth }}>{children}</View>
)

type DonutTotalProps = { textStyle?: 'lTitleEmphasized' | 'xlTitleEmphasized'; children?: string }

/** The amount in the hole, or its place while nobody knows it. */
export function DonutTotal({ textStyle = 'lTitleEmphasized', children }: DonutTotalProps) {
  const { lineHeight } = typographyStyles[textStyle]
  if (children === undefined) {
    return (
      <View style={{ height: lineHeight, justifyContent: 'center' }}>
        <Skeleton width={120} height={28} radius={10} />
      </View>
    )
  }
  return (
    <Text {...typographyStyles[textStyle]} color="$textPrimary" textAlign="center" numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.5}>
      {children}
    </Text>
  )
}
