/*
 * Draws the front of a card in layers, with the number in the centre and, on a locked card, a lock
 * over everything else. The centre layer is measured on layout, and its width gives one scale for
 * the number and the copy icon, so that both shrink with the card. Locking dims the parts and
 * takes copying away; `tilted` makes the wordmark and the number fainter.
 */
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { CopyIcon, LockIcon, UlveraWordmarkIcon } from '@/icons'
import { Skeleton, Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { useMeasuredWidth } from '@/ui/hooks'
import { colors, typographyStyles } from '@/ui/tokens'
import type { CardFaceProps, CardLook } from './CardFace'
import { Copyable } from './Copyable'
import { VisaMark } from './VisaMark'

type CardFrontProps = Pick<CardFaceProps, 'card' | 'chip' | 'onCopyNumber'> & { tilted: boolean }

const { fontFamily } = typographyStyles.subheadlineEmphasized

/** As a card shows them: fours from the left. */
const groupCardNumber = (number: string): string[] => number.match(/.{1,4}/g) ?? ['']

/**
 * The tier stands in only for an undefined `chip`; null or an empty text draws none.
 */
export function CardFront({ card, tilted, chip = card.tier, onCopyNumber }: CardFrontProps) {
  const { t } = useTranslation()
  const { number, locked } = card
  const [width, measure] = useMeasuredWidth()
  // A card 274.4 wide gives 0.8, and one wider than 343 stays at 1. A width of 0 would make
  // everything vanish, so `|| 1` draws at full size instead.
  const scale = Math.min(1, width / DRAWN_WIDTH || 1)
  // Governs both the press on the number and the icon in the corner, so they come and go together.
  const copy = locked || !number ? undefined : onCopyNumber
  // The wordmark multiplies this by its own fading: locked and tilted gives 0.3 × 0.33 = 0.099.
  const dimmed = { opacity: locked ? 0.3 : 1 }
  return (
    <>
      <View style={[styles.wordmark, { opacity: dimmed.opacity * (tilted ? 0.33 : 1) }]}>
        <UlveraWordmarkIcon width={91} />
      </View>
      <View onLayout={measure} style={styles.centre}>
        <Copyable onCopy={copy} label={t('cards.copyNumber')}>
          <CardNumber {...card} scale={scale} opacity={tilted ? 0.8 : 1} />
        </Copyable>
      </View>
      {copy && (
        <View style={styles.copy}>
          <Copyable onCopy={copy} label={t('cards.copyNumber')}>
            <View style={{ padding: 8 }}>
              <CopyIcon size={23 * scale} color={colors.text.tertiary} />
            </View>
          </Copyable>
        </View>
      )}
      {Boolean(chip) && (
        <View style={[styles.chip, dimmed]}>
          <Text fontFamily={fontFamily} fontWeight="600" fontSize={12} lineHeight={12} color="$textPrimary">
            {chip}
          </Text>
        </View>
      )}
      <VisaMark dimmed={locked} />
      {locked && (
        <View pointerEvents="none" style={styles.centre}>
          <Disc size={79} color={colors.surface.transparent}>
            <LockIcon size={32} />
          </Disc>
        </View>
      )}
    </>
  )
}

/** The width of card that the sizes of its number are made for. */
const DRAWN_WIDTH = 343

type CardNumberProps = CardLook & { scale: number; opacity: number }

function CardNumber({ number, last4, locked, scale, opacity }: CardNumberProps) {
  // Null marks a place to fill, drawn as a skeleton in a box of its own; the last four digits are
  // known already and show as text.
  const groups = number ? groupCardNumber(number) : [null, null, null, last4]
  // The letters of a sample number are wider than digits.
  const s = number.includes('X') ? (scale * 301) / 325 : scale
  // On a locked card the outer groups fade to 0.2 and the inner ones to 0. They still take up
  // their width, so the outer ones keep their places and the middle is clear for the lock.
  const isOuter = (place: number) => place === 0 || place === groups.length - 1
  return (
    <View style={{ flexDirection: 'row', gap: 19 * s }}>
      {groups.map((group, place) => (
        <View key={place} style={{ opacity: opacity * (locked ? (isOuter(place) ? 0.2 : 0) : 1) }}>
          {group === null ? (
            <View style={{ width: 58 * s, height: 24 * s, justifyContent: 'center' }}>
              <Skeleton height={16} radius={6} />
            </View>
          ) : (
            <Text
              fontFamily={fontFamily}
              fontWeight="600"
              fontSize={23 * s}
              lineHeight={24 * s}
              letterSpacing={0.92 * s}
              color="$textPrimary"
              // Its size follows the card, which is no larger for people who read large texts.
              maxFontSizeMultiplier={1}
            >
              {group}
            </Text>
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * `centre` covers the whole card, which is why measuring it gives the card's width. The lock uses
 * it too, without taking touches.
 */
const styles = StyleSheet.create({
  wordmark: { position: 'absolute', top: 20, left: 20 },
  centre: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  copy: { position: 'absolute', top: 12, right: 12 },
  chip: {
    position: 'absolute',
    bottom: 20,
    left: 20,
    height: 24,
    paddingHorizontal: 12,
    borderRadius: 12,
    justifyContent: 'center',
    backgroundColor: colors.surface.transparent,
  },
})
