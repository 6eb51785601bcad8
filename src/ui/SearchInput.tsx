/*
 * A search bar whose text belongs to the parent: typing and clearing both go out through
 * onChangeText and come back as value. A press area lies behind the content, so a tap beside the
 * text also focuses the field. With autoFocus, the field gets the focus in two steps: first the
 * page has to settle, then the sheets have to be gone. The trimmed text is also passed to
 * useFirstResultFor.
 */
import { use, useEffect, useRef, useState } from 'react'
import { styled, View } from '@tamagui/core'
import { Pressable, StyleSheet, View as PlainView } from 'react-native'
import { useTranslation } from '@/i18n'
import { aroundTextField, TextField } from '@/platform/TextField'
import { touchArea } from '@/platform/touch-area'
import { CloseIcon, SearchEmptyIcon } from '@/icons'
import { asInput, fieldInputStyle, typedTextStyle } from './field-look'
import { useFirstResultFor } from './first-result'
import { focusWithKeyboard } from './focus-with-keyboard'
import { usePageSettled } from './hooks/page-settled'
import { BEHIND_TEXT } from './InputField'
import { onceSheetsAreGone } from './once-sheets-are-gone'
import { Overlay } from './Overlay'
import { SheetPresenterContext } from './sheet/SheetSurface'
import { Text } from './Text'
import { Disc } from './Disc'
import { colors } from './tokens/palette'
import { typographyStyles } from './tokens/text-styles'

export const searchInputMetrics = { height: 48 } as const

const Bar = styled(View, {
  name: 'SearchInput',
  flexDirection: 'row',
  alignItems: 'center',
  width: '100%',
  height: searchInputMetrics.height,
  borderRadius: '$inputRadius',
  variants: {
    tone: {
      pressed: { backgroundColor: '$surfacePressed' },
      secondary: { backgroundColor: '$surfaceSecondary' },
    },
    showIcon: {
      true: { paddingHorizontal: 12, gap: 8 },
      false: { paddingHorizontal: 16, gap: 10 },
    },
  } as const,
})

const SearchField = styled(TextField, { name: 'SearchInputField', ...typedTextStyle, minHeight: typographyStyles.calloutMedium.lineHeight }, asInput)

/**
 * Shared by the slot and the disc in it, so the button fills its slot exactly.
 */
const CLEAR_SIZE = 24

/**
 * Rendered with the icon even while there is no text to clear, so the text keeps its width when
 * the button comes and goes.
 */
const ClearSlot = styled(View, {
  name: 'SearchInputClearButtonSlot',
  width: CLEAR_SIZE,
  height: CLEAR_SIZE,
  flexShrink: 0,
  alignItems: 'center',
  justifyContent: 'center',
})

export type SearchInputProps = {
  value: string
  onChangeText: (text: string) => void
  placeholder?: string
  /** The magnifier, and the button that clears the text. */
  showIcon?: boolean
  tone?: 'pressed' | 'secondary'
  /** Takes the focus once the page has moved in. */
  autoFocus?: boolean
}

export function SearchInput({ value, onChangeText, placeholder, showIcon = true, tone = 'pressed', autoFocus = false }: SearchInputProps) {
  const input = useRef<TextField>(null)
  // Used by the press area and after clearing, so that typing can go on at once.
  const focus = () => focusWithKeyboard(input.current)
  // Where this field itself sits among the sheets; it is passed along with the wait for them to
  // go.
  const place = use(SheetPresenterContext)
  // Starts false, and only usePageSettled sets it. When it turns true the effect below runs, and
  // what onceSheetsAreGone returns becomes the effect's cleanup, called when the field unmounts or
  // the page is no longer in front.
  const [isInFront, setInFront] = useState(false)
  usePageSettled(setInFront, autoFocus)
  // A drawer that has led here still holds the focus, and gives it back to its own page.
  useEffect(() => (isInFront ? onceSheetsAreGone(() => focusWithKeyboard(input.current), place) : undefined), [isInFront, place])
  // Spaces around the text are cut, so "abc" and "abc " count as the same search.
  useFirstResultFor(value.trim())

  // The magnifier lets touches through to the press area behind it. The placeholder is drawn as an
  // overlay instead of by the field, and is hidden from screen readers because the field already
  // carries it as its label. It goes with the first character, even a space, since value is not
  // trimmed here.
  return (
    <Bar tone={tone} showIcon={showIcon} {...aroundTextField}>
      <Pressable {...BEHIND_TEXT} onPress={focus} style={styles.pressArea} />
      {showIcon && (
        <PlainView pointerEvents="none" style={styles.magnifier}>
          <SearchEmptyIcon size={20} />
        </PlainView>
      )}
      <PlainView style={styles.text}>
        <SearchField
          ref={input}
          value={value}
          onChangeText={onChangeText}
          aria-label={placeholder}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          style={fieldInputStyle}
        />
        {!value && placeholder ? (
          <Overlay aria-hidden style={styles.placeholder}>
            <Text {...typographyStyles.calloutMedium} color="$textTertiary" numberOfLines={1}>
              {placeholder}
            </Text>
          </Overlay>
        ) : null}
      </PlainView>
      {showIcon && <ClearSlot>{value ? <ClearButton onPress={() => (onChangeText(''), focus())} /> : null}</ClearSlot>}
    </Bar>
  )
}

/**
 * Also widens the rounding of the pressable: 24 / 2 + 10 = 22.
 */
const CLEAR_SLOP = 10
const CLEAR_TOUCH = touchArea(CLEAR_SLOP)

/**
 * Mounted only while there is text. The touch area's own style is repeated in the style function,
 * which would otherwise replace it.
 */
function ClearButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  return (
    <Pressable
      {...CLEAR_TOUCH}
      role="button"
      aria-label={t('a11y.clearSearch')}
      onPress={onPress}
      style={({ pressed }) => [CLEAR_TOUCH.style, { borderRadius: CLEAR_SIZE / 2 + CLEAR_SLOP, opacity: pressed ? 0.5 : 1 }]}
    >
      <Disc size={CLEAR_SIZE} color={colors.surface.transparent}>
        <CloseIcon size={16} color={colors.text.tertiary} />
      </Disc>
    </Pressable>
  )
}

/**
 * In a row, minWidth 0 lets the text shrink below the width of its content, so that long text does
 * not push the clear button out of the bar.
 */
const styles = StyleSheet.create({
  pressArea: { ...StyleSheet.absoluteFill, borderRadius: 20 },
  magnifier: { width: 20, height: 20, flexShrink: 0, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1, minWidth: 0, justifyContent: 'center' },
  placeholder: { justifyContent: 'center' },
})
