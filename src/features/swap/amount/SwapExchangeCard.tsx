import { useEffect, useRef } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { aroundTextField, type TextField } from '@/platform/TextField'
import type { TokenOption } from '@/api'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { useTranslation } from '@/i18n'
import { ChevronDownIcon } from '@/icons'
import { amountSeparators, clampAmountDecimals, displayAmountToRaw, formatAmountDisplay, isPositive, parseAmount } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { Skeleton, TapArea, Text } from '@/ui'
import { useFieldFocus } from '@/ui/field-focus'
import { focusWithKeyboard } from '@/ui/focus-with-keyboard'
import { BEHIND_TEXT } from '@/ui/InputField'
import { colors, typographyStyles } from '@/ui/tokens'
import { TypedAmount } from '@/ui/TypedAmount'
import { formatSwapAmount, swapAmountDecimals } from '../session'

export const SWAP_EXCHANGE_CARD_GAP = 12
/** From the amount to the end of its card. */
export const SPACE_BELOW_AMOUNT = 36

type SwapExchangeCardProps = {
  label: string
  asset: TokenOption
  /** Raw, with "." as the mark. */
  amount: string
  focused?: boolean
  editable?: boolean
  /** A newer amount is on its way. */
  pending?: boolean
  showMax?: boolean
  subtext?: string
  subtextTone?: 'default' | 'error'
  onAssetPress?: () => void
  onAmountChange?: (amount: string) => void
  onMaxPress?: () => void
  onFocus?: () => void
  onBlur?: () => void
}

/** One side of an exchange. */
export function SwapExchangeCard({
  label,
  asset,
  amount,
  focused = false,
  editable = false,
  pending = false,
  showMax = false,
  subtext,
  subtextTone = 'default',
  onAssetPress,
  onMaxPress,
  ...typing
}: SwapExchangeCardProps) {
  const { t } = useTranslation()
  const balance = t('swap.balance', { amount: formatSwapAmount(asset.balance, asset) })
  return (
    <View style={[styles.card, focused && styles.focused]}>
      <View style={styles.header}>
        <Text {...typographyStyles.subheadlineMedium} color="$textTertiary" flexShrink={1} numberOfLines={1}>
          {label}
        </Text>
        {showMax && <MaxChip onPress={onMaxPress} />}
      </View>
      <View style={styles.body}>
        <TapArea feedback="fill" accessibilityLabel={`${asset.symbol}, ${balance}`} onPress={onAssetPress} style={styles.assetButton} />
        <View pointerEvents="none" style={styles.icon}>
          <AssetHoldingIcon holding={asset} />
        </View>
        <View pointerEvents="box-none" style={styles.lines}>
          <View pointerEvents="box-none" style={styles.line}>
            <View pointerEvents="none" aria-hidden style={styles.symbol}>
              <Text {...typographyStyles.bodyEmphasized} color="$textPrimary">
                {asset.symbol}
              </Text>
              <ChevronDownIcon size={16} />
            </View>
            {editable ? <GivenAmount {...{ label, asset, amount }} {...typing} /> : <ReceivedAmount {...{ asset, amount, pending }} />}
          </View>
          <View pointerEvents="none" style={styles.line}>
            <Text {...SMALL} color="$textTertiary" aria-hidden>
              {balance}
            </Text>
            {subtext ? (
              <Text {...SMALL} color={subtextTone === 'error' ? '$accentRed' : '$textTertiary'}>
                {subtext}
              </Text>
            ) : null}
          </View>
        </View>
      </View>
    </View>
  )
}

type GivenAmountProps = Pick<SwapExchangeCardProps, 'label' | 'asset' | 'amount' | 'onAmountChange' | 'onFocus' | 'onBlur'>

function GivenAmount({ label, asset, amount, onAmountChange, onFocus, onBlur }: GivenAmountProps) {
  const input = useRef<TextField>(null)
  const { handlers } = useFieldFocus({ onFocus, onBlur })
  const marks = amountSeparators(useMainCurrencyCode())
  const decimals = swapAmountDecimals(asset)
  const kept = clampAmountDecimals(amount, decimals)
  // Another asset may allow fewer decimals. What is asked for is what people see.
  useEffect(() => {
    if (kept !== amount) onAmountChange?.(kept)
  }, [kept, amount, onAmountChange])

  return (
    <View style={styles.amount} {...aroundTextField}>
      <Pressable {...BEHIND_TEXT} onPress={() => focusWithKeyboard(input.current)} style={styles.aroundAmount} />
      <TypedAmount
        ref={input}
        value={formatAmountDisplay(kept, marks)}
        onChangeText={(text) => onAmountChange?.(displayAmountToRaw(text, marks, decimals, kept))}
        {...handlers}
        aria-label={label}
        figure={FIGURE}
        color={isPositive(parseAmount(kept)) ? '$textPrimary' : '$textMuted'}
        cursorColor={colors.text.tertiary}
      />
    </View>
  )
}

function ReceivedAmount({ asset, amount, pending }: Pick<SwapExchangeCardProps, 'asset' | 'amount' | 'pending'>) {
  const isKnown = isPositive(parseAmount(amount))
  return (
    <View pointerEvents="none" style={styles.amount}>
      {pending && !isKnown ? (
        <View style={styles.unknown}>
          <Skeleton width={72} height={16} />
        </View>
      ) : (
        <Text
          {...FIGURE}
          color={!isKnown ? '$textMuted' : pending ? '$textTertiary' : '$textPrimary'}
          textAlign="right"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.5}
        >
          {isKnown ? formatSwapAmount(amount, asset) : '0'}
        </Text>
      )}
    </View>
  )
}

function MaxChip({ onPress }: { onPress?: () => void }) {
  const { t } = useTranslation()
  return (
    <TapArea accessibilityLabel={t('swap.max')} onPress={onPress} style={styles.maxArea}>
      <View style={styles.max}>
        <Text {...typographyStyles.caption1Emphasized} color="$textPrimary">
          {t('swap.max')}
        </Text>
      </View>
    </TapArea>
  )
}

const FIGURE = typographyStyles.title2Emphasized
/** Half a number would be another number, so texts become smaller before they are cut. */
const SMALL = { ...typographyStyles.footnoteMedium, flexShrink: 1, numberOfLines: 1, adjustsFontSizeToFit: true, minimumFontScale: 0.7 } as const
const ICON_SIZE = 40
const PADDING = 16

const styles = StyleSheet.create({
  card: { padding: PADDING, gap: 12, borderRadius: 24, backgroundColor: colors.surface.secondary },
  focused: { backgroundColor: colors.surface.pressed },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, height: 22 },
  maxArea: { padding: 12, margin: -12 },
  max: { width: 48, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface.transparent },
  body: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Reaches a little beyond picture and name. What lies over it lets its touches through.
  assetButton: { position: 'absolute', top: -8, bottom: -8, left: -8, width: ICON_SIZE + 12 + 106 + 8 },
  icon: { width: ICON_SIZE, height: ICON_SIZE, flexShrink: 0 },
  lines: { flex: 1, minWidth: 0 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  symbol: { flexDirection: 'row', alignItems: 'center', gap: 4, flexShrink: 0 },
  amount: { flex: 1, minWidth: 0 },
  unknown: { height: FIGURE.lineHeight, alignItems: 'flex-end', justifyContent: 'center' },
  // Down to the card's edge.
  aroundAmount: { position: 'absolute', top: -4, left: 0, right: -PADDING, bottom: -20 - PADDING },
})
