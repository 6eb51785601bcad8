import type { ReactNode } from 'react'
import { View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { BackspaceIcon, FaceIdIcon, FingerprintIcon } from '@/icons'
import { activation } from '@/platform/activation'
import { playSelection } from '@/platform/haptics'
import { touchArea } from '@/platform/touch-area'
import { useTap } from '../tap'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'

const KEY_SIZE = 64
const SLOP = 12
/** However slow a press is, it counts. The recogniser knows no "never". */
const A_DAY_MS = 86_400_000

const DIGIT_ROWS = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
]

export type NumericKeypadProps = {
  onDigitPress: (digit: number) => void
  onBackspacePress: () => void
  /** Without it the place of the biometric key stays empty. */
  onBiometricPress?: () => void
  biometricIsFace?: boolean
}

export function NumericKeypad({ onDigitPress, onBackspacePress, onBiometricPress, biometricIsFace = false }: NumericKeypadProps) {
  const glyph = { size: 28, color: colors.text.primary }
  const digitKey = (digit: number) => (
    <Key key={digit} label={String(digit)} onPress={() => onDigitPress(digit)}>
      <Text {...typographyStyles.title1SemiBold} color="$textPrimary" textAlign="center">
        {digit}
      </Text>
    </Key>
  )
  return (
    <View style={{ alignSelf: 'center', gap: 24 }}>
      {DIGIT_ROWS.map((digits) => (
        <Row key={digits[0]}>{digits.map(digitKey)}</Row>
      ))}
      <Row>
        {onBiometricPress ? (
          <Key label="Biometric unlock" onPress={onBiometricPress}>
            {biometricIsFace ? <FaceIdIcon {...glyph} /> : <FingerprintIcon {...glyph} />}
          </Key>
        ) : (
          <View style={{ width: KEY_SIZE, height: KEY_SIZE }} />
        )}
        {digitKey(0)}
        <Key label="Backspace" onPress={onBackspacePress}>
          <BackspaceIcon {...glyph} />
        </Key>
      </Row>
    </View>
  )
}

const Row = ({ children }: { children: ReactNode }) => <View style={{ flexDirection: 'row', alignItems: 'center', gap: 32 }}>{children}</View>

/** Each key recognises its own finger, so the next one may be pressed before the last one is up. */
function Key({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  const press = () => {
    playSelection()
    onPress()
  }
  const { tap, pressed } = useTap(press, true)
  const area = touchArea(SLOP)
  return (
    <GestureDetector gesture={tap.maxDuration(A_DAY_MS).hitSlop(SLOP)} touchAction="manipulation">
      <View {...activation(press)} {...area} role="button" aria-label={label} style={[{ cursor: 'pointer' }, area.style]}>
        <View
          style={{
            width: KEY_SIZE,
            height: KEY_SIZE,
            borderRadius: KEY_SIZE / 2,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: colors.surface.transparent,
            opacity: pressed ? 0.6 : 1,
          }}
        >
          {children}
        </View>
      </View>
    </GestureDetector>
  )
}
