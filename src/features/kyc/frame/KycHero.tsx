import { useId, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Circle, Defs, RadialGradient, Stop, Svg } from 'react-native-svg'
import { PageHeading } from '@/ui'

/** Of the icon that is given to it. */
export const KYC_HERO_GLYPH_SIZE = 40
const SIZE = 96

type KycHeroProps = {
  icon: ReactNode
  /** Fills the tile behind the icon. */
  backdrop?: ReactNode
  title: string
  subtitle?: ReactNode
}

export const KycHero = ({ icon, backdrop, title, subtitle }: KycHeroProps) => (
  <View style={{ width: '100%', alignItems: 'center', gap: 24 }}>
    <View style={styles.tile}>
      {backdrop ? <View style={StyleSheet.absoluteFill}>{backdrop}</View> : null}
      <Rim />
      {icon}
    </View>
    <PageHeading centred title={title} subtitle={subtitle} />
  </View>
)

const RIM = [
  [0.4, 0],
  [0.5, 0.012],
  [0.7, 0.048],
  [0.85, 0.086],
  [1, 0.13],
] as const

function Rim() {
  const id = useId()
  return (
    <Svg width={SIZE} height={SIZE} pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="50%" r="50%">
          {RIM.map(([offset, opacity]) => (
            <Stop key={offset} offset={offset} stopColor="#FFFFFF" stopOpacity={opacity} />
          ))}
        </RadialGradient>
      </Defs>
      <Circle cx={SIZE / 2} cy={SIZE / 2} r={SIZE / 2} fill={`url(#${id})`} />
    </Svg>
  )
}

const styles = StyleSheet.create({
  tile: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.05)',
  },
})
