/*
 * Lays out a card of fixed-height portfolio rows, and a loading placeholder made from that same
 * card and row, so that real rows take the place of the placeholder without a jump if the count is
 * the same.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Skeleton, TapArea } from '@/ui'
import { colors } from '@/ui/tokens'

/** A card of rows, on both pages. */
export const PortfolioCard = ({ children }: { children: ReactNode }) => (
  <View style={{ marginHorizontal: 16, padding: CARD_PADDING, borderRadius: 24, backgroundColor: colors.surface.secondary }}>{children}</View>
)

/**
 * PortfolioCard above reads this only when it renders, after the module has run, so the order is
 * no problem.
 */
const CARD_PADDING = 4
const ROW_HEIGHT = 64

/**
 * Works only while the styles use the same two constants. Three rows give 3 * 64 + 2 * 4 = 200,
 * and no rows still give 8.
 */
export const portfolioCardHeight = (rows: number) => rows * ROW_HEIGHT + 2 * CARD_PADDING

const ROW = { height: ROW_HEIGHT, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 12 } as const

export function PortfolioRow({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  if (!onPress) return <View style={ROW}>{children}</View>
  return (
    <TapArea feedback="fill" onPress={onPress} style={ROW}>
      {children}
    </TapArea>
  )
}

export const PortfolioRowsSkeleton = ({ count }: { count: number }) => (
  <PortfolioCard>
    {Array.from({ length: count }, (_, index) => (
      <PortfolioRow key={index}>
        <Skeleton width={40} height={40} radius={20} />
        <View style={{ flex: 1, gap: 8 }}>
          <Skeleton width={96} />
          <Skeleton width={64} height={10} />
        </View>
        <Skeleton width={72} />
      </PortfolioRow>
    ))}
  </PortfolioCard>
)
