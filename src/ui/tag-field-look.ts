import { styled, View } from '@tamagui/core'
import { inputSizeTokens } from './tokens/sizes'

export const UlveraTagFieldFrame = styled(View, {
  name: 'UlveraTagInputFrame',
  flexDirection: 'row',
  alignItems: 'center',
  width: '100%',
  height: inputSizeTokens.inputHeight,
  borderRadius: '$inputRadius',
  // The border is always there, so that the text does not move when it turns red.
  borderWidth: 1,
  borderColor: 'transparent',
  paddingHorizontal: inputSizeTokens.inputPaddingH - 1,
  variants: {
    state: {
      default: { backgroundColor: '$inputBgDefault' },
      focus: { backgroundColor: '$inputBgFocus' },
      filled: { backgroundColor: '$inputBgFilled' },
      error: { backgroundColor: '$inputBgDefault', borderColor: '$accentRed' },
    },
  } as const,
  defaultVariants: { state: 'default' },
})
