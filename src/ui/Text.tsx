import { styled, Text as PlainText } from '@tamagui/core'
import { shrinkingToFit } from '@/platform/fitting-text'

/** The system's text size may enlarge any text by this much at most. */
export const MAX_FONT_SIZE_MULTIPLIER = 1.3

export const Text = shrinkingToFit(
  styled(PlainText, {
    name: 'Text',
    maxFontSizeMultiplier: MAX_FONT_SIZE_MULTIPLIER,
    // Left alone, a browser centres a text inside a button, and draws it below a layer that stands before it.
    textAlign: 'left',
    position: 'relative',
  }),
)

export const Paragraph = shrinkingToFit(styled(Text, { name: 'Paragraph', render: 'p', margin: 0 }))

export const H1 = shrinkingToFit(styled(Text, { name: 'H1', render: 'h1', role: 'heading', margin: 0 }))
