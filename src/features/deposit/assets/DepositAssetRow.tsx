/*
 * Draws an asset as a pressable row, and a skeleton with the same outline for the time before
 * assets are known. Both are built on the same row style and two-line column, and both fall back
 * on the same balance placeholder, so a list keeps its shape while its parts arrive.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { ChevronRightIcon } from '@/icons'
import { Skeleton, TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import type { DepositHolding } from './deposit-holding'

type DepositAssetRowProps = {
  holding: DepositHolding
  title: string
  /** Nothing while it is unknown. */
  balance?: string
  onPress: () => void
}

/**
 * Compares `balance` with undefined and not by truthiness, so an empty text would still count as
 * known and end the placeholder.
 */
export const DepositAssetRow = ({ holding, title, balance, onPress }: DepositAssetRowProps) => (
  <TapArea feedback="fill" onPress={onPress} style={ROW}>
    {/* Names stand in line beside an asset without a picture, too. */}
    <View style={{ width: 40, height: 40 }}>
      <AssetHoldingIcon holding={holding} />
    </View>
    <TwoLines>
      <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
        {title}
      </Text>
      {balance === undefined ? (
        <BalancePlaceholder />
      ) : (
        <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
          {balance}
        </Text>
      )}
    </TwoLines>
    <ChevronRightIcon size={16} color={colors.text.tertiary} />
  </TapArea>
)

/**
 * A radius of 20 on a 40 by 40 block makes a circle, in the same box that the icon has in a real
 * row.
 */
export const DepositAssetRowSkeleton = () => (
  <View style={ROW}>
    <Skeleton width={40} height={40} radius={20} />
    <TwoLines>
      <View style={{ height: typographyStyles.subheadlineEmphasized.lineHeight, justifyContent: 'center' }}>
        <Skeleton width={112} />
      </View>
      <BalancePlaceholder />
    </TwoLines>
  </View>
)

const TwoLines = ({ children }: { children: ReactNode }) => <View style={{ flex: 1, minWidth: 0 }}>{children}</View>

/**
 * The box is as tall as a line of the balance text, with the 10-high bar centred in it, so the row
 * does not jump when the amount replaces it.
 */
const BalancePlaceholder = () => (
  <View style={{ height: typographyStyles.footnoteMedium.lineHeight, justifyContent: 'center' }}>
    <Skeleton width={64} height={10} />
  </View>
)

const ROW = { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 12 } as const
