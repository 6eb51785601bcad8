/*
 * Lays out the buttons by variant, by size and with long labels, followed by tap areas and header
 * buttons. Everything pressable feeds one counter shown at the top, so a press that gets through
 * can be seen at once. Disabled and loading buttons receive the same handler as the others, which
 * makes the counter a check that they hold presses back.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { CheckIcon } from '@/icons'
import { Button, TapArea, Text } from '@/ui'
import { AppHeaderBackButton, AppHeaderCircleButton, AppHeaderCloseButton } from '@/ui/header-buttons'
import { colors, typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * The const assertion keeps the literal types that the variant prop expects. Each entry is also
 * used as a React key, so the values must stay unique.
 */
const VARIANTS = ['primary', 'secondary', 'tertiary', 'destructive'] as const
/**
 * Every size is drawn plain, with a leading icon, and as a pill with a trailing icon, so a size
 * added here brings three buttons with it.
 */
const SIZES = ['normal', 'small', 'xs', 'compact'] as const

/**
 * The tap area rows pair a label with its props. The label is the key, the visible text and the
 * accessibility label in one, so two rows must not share it. The props are spread last and would
 * win over the padding style if a row brought its own. In the row of two Greek labels, the flex
 * wrappers split the width evenly, so the text has to fit the column and not the other way round.
 */
export default function Buttons() {
  // Can go below zero: holding "Hold to subtract" at 0 gives -1, since nothing clamps it.
  const [presses, setPresses] = useState(0)
  // Counts from the latest state and not from the value of this render. Two taps handled before a
  // new render take 3 to 5; with presses + 1 both would write 4. That matters for the row that
  // lets every tap count.
  const press = () => setPresses((before) => before + 1)
  return (
    <Samples>
      <Text {...typographyStyles.bodyRegular} color="$textSecondary">
        {`${presses} presses`}
      </Text>
      {VARIANTS.map((variant) => (
        <Sample key={variant} title={`${variant}: normal, disabled, loading`}>
          <SideBySide>
            <Button variant={variant} onPress={press}>
              Send
            </Button>
            <Button variant={variant} onPress={press} disabled>
              Send
            </Button>
            <Button variant={variant} onPress={press} loading>
              Send
            </Button>
          </SideBySide>
        </Sample>
      ))}
      {SIZES.map((size) => (
        <Sample key={size} title={`${size}: plain, with icons, pill`}>
          <SideBySide>
            <Button size={size} onPress={press}>
              Send
            </Button>
            <Button size={size} variant="secondary" onPress={press} icon={<CheckIcon />}>
              Send
            </Button>
            <Button size={size} variant="secondary" pill onPress={press} iconAfter={<CheckIcon />}>
              Send
            </Button>
          </SideBySide>
        </Sample>
      ))}
      <Sample title="Full width, and long labels">
        <Button fullWidth onPress={press}>
          Continue
        </Button>
        <Button fullWidth variant="secondary" icon={<CheckIcon />} onPress={press}>
          Continue
        </Button>
        <Button fullWidth onPress={press}>
          Αποθήκευση αλλαγών και επιστροφή στην αρχική οθόνη
        </Button>
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <View style={{ flex: 1 }}>
            <Button fullWidth size="small" variant="secondary" onPress={press}>
              Όχι τώρα, ευχαριστώ πολύ
            </Button>
          </View>
          <View style={{ flex: 1 }}>
            <Button fullWidth size="xs" onPress={press}>
              Ενεργοποίηση ειδοποιήσεων
            </Button>
          </View>
        </View>
      </Sample>
      <Sample title="Tap areas: fade, fill, every tap counts, long press, disabled">
        {(
          [
            ['Fade', { onPress: press }],
            ['Fill', { onPress: press, feedback: 'fill' }],
            ['Every tap counts', { onPress: press, allowRepeatPress: true }],
            ['Hold to subtract', { onPress: press, onLongPress: () => setPresses((before) => before - 1) }],
            ['Disabled', { onPress: press, disabled: true }],
          ] as const
        ).map(([label, props]) => (
          <TapArea key={label} accessibilityLabel={label} style={{ padding: 12 }} {...props}>
            <Text {...typographyStyles.bodyRegular} color="$textPrimary">
              {label}
            </Text>
          </TapArea>
        ))}
      </Sample>
      <Sample title="Header buttons">
        <SideBySide>
          <AppHeaderBackButton onPress={press} />
          <AppHeaderCloseButton onPress={press} tone="pressed" />
          <AppHeaderCloseButton onPress={press} tintColor={colors.accent.red} />
          <AppHeaderCircleButton onPress={press} label="Edit" />
          <AppHeaderCircleButton onPress={press} label="Edit" disabled />
        </SideBySide>
      </Sample>
    </Samples>
  )
}
