/*
 * Draws one recipient as a row with an icon, two lines of text and an arrow or the caller's own
 * element at the end. The skeleton uses the same `layout`, so the height of 64 stays when real
 * rows take its place.
 */
import { memo, type ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { ChevronRightIcon } from '@/icons'
import { Skeleton, TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { RecipientIcon } from '../avatar'
import type { SendRecipient } from '../recipient'

export type RecipientHandler = (recipient: SendRecipient) => void

type RecipientRowProps = {
  recipient: SendRecipient
  onPress?: RecipientHandler
  onLongPress?: RecipientHandler
  /** In place of the arrow. */
  end?: ReactNode
}

/**
 * `memo` compares props by identity. The handlers take the recipient as an argument, so one
 * function can serve all rows; a handler made anew on each render would draw every row again.
 */
export const RecipientRow = memo(function RecipientRow({ recipient, onPress, onLongPress, end }: RecipientRowProps) {
  // Only null or undefined `end` gives the arrow; `false` leaves the place empty.
  const row = (
    <>
      <RecipientIcon recipient={recipient} />
      <View style={{ flex: 1, minWidth: 0, gap: 2 }}>
        <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
          {recipient.title}
        </Text>
        <Text {...typographyStyles.footnoteRegular} color="$textTertiary" numberOfLines={1}>
          {recipient.subtitle}
        </Text>
      </View>
      {end ?? <ChevronRightIcon size={16} color={colors.text.muted} />}
    </>
  )
  // Without a handler the row is a plain view that does not react to touch.
  if (!onPress && !onLongPress) return <View style={layout}>{row}</View>
  return (
    <TapArea feedback="fill" onPress={onPress && (() => onPress(recipient))} onLongPress={onLongPress && (() => onLongPress(recipient))} style={layout}>
      {row}
    </TapArea>
  )
})

export const RecipientRowSkeleton = () => (
  <View style={layout}>
    <Skeleton width={40} height={40} radius={20} />
    <View style={{ flex: 1, gap: 8 }}>
      <Skeleton width={132} height={15} radius={7} />
      <Skeleton width={84} height={12} radius={6} />
    </View>
  </View>
)

const layout: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 12, height: 64, paddingHorizontal: 12, borderRadius: 20 }
