import { memo, useCallback, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector, PointerType } from 'react-native-gesture-handler'
import { useTranslation } from '@/i18n'
import { BackspaceIcon, FaceIdIcon, FingerprintIcon } from '@/icons'
import { activation } from '@/platform/activation'
import { playSelection } from '@/platform/haptics'
import { ignoreNextClick } from '@/platform/next-click'
import { touchArea } from '@/platform/touch-area'
import { onTypedKey } from '@/platform/typed-keys'
import { Text } from '../Text'
import { colors } from '../tokens/palette'
import { typographyStyles } from '../tokens/text-styles'

const KEY_SIZE = 64
const SLOP = 12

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

export function NumericKeypad({ onBiometricPress, biometricIsFace = false, ...typing }: NumericKeypadProps) {
  const { t } = useTranslation()
  const latest = useRef(typing)
  useLayoutEffect(() => {
    latest.current = typing
  })
  // The same functions for good, so that a digit draws its own key and no other.
  const typeDigit = useCallback((digit: number) => latest.current.onDigitPress(digit), [])
  const erase = useCallback(() => latest.current.onBackspacePress(), [])
  const keypad = useRef<View>(null)
  useLayoutEffect(() => onTypedKey(keypad.current, (key) => (key === 'Backspace' ? erase() : typeDigit(Number(key)))), [erase, typeDigit])
  return (
    <View ref={keypad} style={{ alignSelf: 'center', gap: 24 }}>
      {DIGIT_ROWS.map((digits) => (
        <Row key={digits[0]}>
          {digits.map((digit) => (
            <DigitKey key={digit} digit={digit} onPress={typeDigit} />
          ))}
        </Row>
      ))}
      <Row>
        {onBiometricPress ? (
          <Key label={t('a11y.biometricUnlock')} onPress={onBiometricPress}>
            {biometricIsFace ? <FaceIdIcon {...GLYPH} /> : <FingerprintIcon {...GLYPH} />}
          </Key>
        ) : (
          <View style={{ width: KEY_SIZE, height: KEY_SIZE }} />
        )}
        <DigitKey digit={0} onPress={typeDigit} />
        <BackspaceKey onPress={erase} />
      </Row>
    </View>
  )
}

const GLYPH = { size: 28, color: colors.text.primary }

const DigitKey = memo(({ digit, onPress }: { digit: number; onPress: (digit: number) => void }) => (
  <Key label={String(digit)} onPress={() => onPress(digit)}>
    <Text {...typographyStyles.title1SemiBold} color="$textPrimary" textAlign="center">
      {digit}
    </Text>
  </Key>
))

const BackspaceKey = memo(({ onPress }: { onPress: () => void }) => (
  <Key label={useTranslation().t('a11y.backspace')} onPress={onPress}>
    <BackspaceIcon {...GLYPH} />
  </Key>
))

const Row = ({ children }: { children: ReactNode }) => <View style={{ flexDirection: 'row', alignItems: 'center', gap: 32 }}>{children}</View>

/**
 * A key counts as pressed when a finger arrives, not when it leaves. So two quick thumbs type in the right order,
 * even on the same key, and a slow press counts too.
 */
function Key({ label, onPress, children }: { label: string; onPress: () => void; children: ReactNode }) {
  const [pressed, setPressed] = useState(false)
  const press = () => {
    playSelection()
    onPress()
  }
  const touches = Gesture.Manual()
    .hitSlop(SLOP)
    .runOnJS(true)
    .onTouchesDown(({ pointerType, changedTouches }) => {
      // Keys and screen readers come through `activation`.
      if (pointerType === PointerType.KEY) return
      setPressed(true)
      ignoreNextClick()
      changedTouches.forEach(press)
    })
    .onTouchesUp(({ numberOfTouches }) => setPressed(numberOfTouches > 0))
    .onTouchesCancelled(() => setPressed(false))
  const area = touchArea(SLOP)
  return (
    <GestureDetector gesture={touches} touchAction="none">
      <View {...activation(press)} {...area} role="button" aria-label={label} style={[{ cursor: 'pointer', borderRadius: KEY_SIZE / 2 + SLOP }, area.style]}>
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
