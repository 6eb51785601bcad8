/*
 * Two styled frames for the trigger of a picker, sharing one layout and differing in width and in
 * the backgrounds of their four states. They neither take touches nor track anything: whoever
 * draws them works out the `state` and passes it in.
 */
import { styled, View } from '@tamagui/core'
import { inputSizeTokens } from '../tokens/sizes'

/**
 * Spread into both frames ahead of their own widths, so a change here moves both. `as const` keeps
 * 'row' and 'center' as literal types; as plain strings they would not fit the style types.
 */
const frame = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  height: inputSizeTokens.inputHeight,
  borderRadius: '$inputRadius',
  paddingHorizontal: inputSizeTokens.inputPaddingH,
  gap: 8,
} as const

/** The frame of a field whose value is chosen elsewhere. */
export const PickerTrigger = styled(View, {
  name: 'PickerTrigger',
  ...frame,
  width: '100%',
  variants: {
    state: {
      default: { backgroundColor: '$inputBgDefault' },
      focus: { backgroundColor: '$inputBgFocus' },
      filled: { backgroundColor: '$inputBgFilled' },
      pressed: { backgroundColor: '$inputBgPressed', opacity: 0.85 },
    },
  } as const,
  defaultVariants: { state: 'default' },
})

/** Stands beside a phone number, no wider than its calling code needs. */
export const CountryPickerPhoneTrigger = styled(View, {
  name: 'CountryPickerPhoneTrigger',
  ...frame,
  minWidth: 130,
  variants: {
    state: {
      default: { backgroundColor: '$surfaceTransparent' },
      focus: { backgroundColor: '$inputBgFocus', opacity: 0.85 },
      filled: { backgroundColor: '$surfaceTransparent' },
      pressed: { backgroundColor: '$inputBgFocus', opacity: 0.85 },
    },
  } as const,
  defaultVariants: { state: 'default' },
})
