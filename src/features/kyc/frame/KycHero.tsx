/*
 * Shows a round tile with an icon above a centred heading, in a smaller form when the window is
 * low. The tile stacks its layers in order: the optional backdrop, the light rim, then the icon on
 * top.
 */
import { useId, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Circle, Defs, RadialGradient, Stop, Svg } from 'react-native-svg'
import { PageHeading } from '@/ui'
import { useLowWindow } from '@/ui/hooks'

/** Of the icon that is given to it. */
export const KYC_HERO_GLYPH_SIZE = 40

type KycHeroProps = {
  icon: ReactNode
  /** Fills the tile behind the icon. */
  backdrop?: ReactNode
  title: string
  subtitle?: ReactNode
}

export function KycHero({ icon, backdrop, title, subtitle }: KycHeroProps) {
  const isLow = useLowWindow()
  // Half of this is the tile's corner radius, 32 or 48, which makes it a circle; its hidden
  // overflow cuts the backdrop to that shape.
  const size = isLow ? 64 : 96
  return (
    <View style={{ width: '100%', alignItems: 'center', gap: isLow ? 12 : 24 }}>
      <View style={[styles.tile, { width: size, height: size, borderRadius: size / 2 }]}>
        {backdrop ? <View style={StyleSheet.absoluteFill}>{backdrop}</View> : null}
        <Rim />
        {icon}
      </View>
      <PageHeading centred small={isLow} title={title} subtitle={subtitle} />
    </View>
  )
}

/**
 * Pairs of offset and opacity, from the centre outwards. The white stays clear up to 40% of the
 * radius, about 19 of 48 on the large tile, and rises to 0.13 at the edge.
 */
const RIM = [
  [0.4, 0],
  [0.5, 0.012],
  [0.7, 0.048],
  [0.85, 0.086],
  [1, 0.13],
] as const

function Rim() {
  // The circle finds its gradient by this id, so each rim needs its own.
  const id = useId()
  return (
    <Svg width="100%" height="100%" pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" r="50%">
          {RIM.map(([offset, opacity]) => (
            <Stop key={offset} offset={offset} stopColor="#FFFFFF" stopOpacity={opacity} />
          ))}
        </RadialGradient>
      </Defs>
      <Circle cx="50%" cy="50%" r="50%" fill={`url(#${id})`} />
    </Svg>
  )
}

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.05)' },
})
