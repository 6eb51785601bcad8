/*
 * The common sheet for the details of a movement: a header with icon, title, time and amount, and
 * below it the caller's cards in a scrolling area. The header sits inside the drag handle, outside
 * the scrolling part, so it stays in place while the cards move. Size and bottom inset come from
 * the window, and closing is left to the owner through `onClose`.
 */
import type { ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { FadedEdge } from '@/platform/FadedEdge'
import { useWindowSize } from '@/platform/window-size'
import { BottomModal, Text } from '@/ui'
import { AppHeaderCloseButton } from '@/ui/header-buttons'
import { SheetDragHandle } from '@/ui/sheet/SheetDragHandle'
import { typographyStyles } from '@/ui/tokens'
import { HeroAmount } from '../HeroAmount'
import { TransactionIcon } from '../icons'
import type { TransactionRowModel } from '../row-model'

type DetailsSheetProps = {
  open: boolean
  onClose: () => void
  row: TransactionRowModel
  /** Stands below the title. */
  when: string
  /**
   * Without it the second amount is not shown either, and the header ends at the time.
   */
  amount?: string
  secondAmount?: string | null
  isStruck?: boolean
  /** The cards below the header. What they unfold belongs to the movement: another one starts anew. */
  children: ReactNode
  /** A receipt, which opens above this sheet. */
  receipt?: ReactNode
}

/** Between the amount and the first card, where what scrolls away fades out. */
const EDGE = 16

/** The frame in which every movement tells its details, the wallet's and the card's. */
export function DetailsSheet({ open, onClose, row, children, receipt, ...header }: DetailsSheetProps) {
  // The sheet takes at most 92 percent of the window, so 736 of 800. The scrolling area may shrink
  // but does not grow, which lets a short movement have a short sheet.
  const { height } = useWindowSize()
  // The inset is added inside the scrolled content, not below it: cards run to the bottom of the
  // sheet, and the last one can still be scrolled clear of the edge. That is why the modal's own
  // bottom padding is zero.
  const { bottom } = useSafeAreaInsets()
  // The scroll view has the row's id as its key. Another movement therefore mounts it afresh,
  // which resets the scroll position and closes cards that were unfolded.
  return (
    <BottomModal name={row.title} open={open} onOpenChange={() => onClose()} maxHeight={height * 0.92} bottomPadding={0}>
      <SheetDragHandle>
        <Header row={row} onClose={onClose} {...header} />
      </SheetDragHandle>
      <FadedEdge height={EDGE} style={{ flexShrink: 1 }}>
        <ScrollView
          key={row.id}
          style={{ flexGrow: 0, flexShrink: 1 }}
          contentContainerStyle={{ gap: 16, paddingTop: EDGE, paddingHorizontal: 16, paddingBottom: bottom + 16 }}
          showsVerticalScrollIndicator={false}
        >
          {children}
        </ScrollView>
      </FadedEdge>
      {receipt}
    </BottomModal>
  )
}

/**
 * The props that `DetailsSheet` hands on. It takes `row` and `onClose` out for its own use and
 * passes them again by name; the others travel in the rest object, so a new header prop has to be
 * added to this list too.
 */
type HeaderProps = Pick<DetailsSheetProps, 'row' | 'when' | 'amount' | 'secondAmount' | 'isStruck' | 'onClose'>

/**
 * The close button is placed absolutely, so it takes no width and the icon and title stay centred
 * on the whole sheet.
 */
const Header = ({ row, when, amount, secondAmount, isStruck, onClose }: HeaderProps) => (
  <View style={{ padding: 16, paddingBottom: 0, gap: 16 }}>
    <View style={{ position: 'absolute', top: 16, left: 16, zIndex: 1 }}>
      <AppHeaderCloseButton tone="pressed" onPress={onClose} />
    </View>
    <View style={{ alignItems: 'center', gap: 12 }}>
      <TransactionIcon transaction={row} size={56} />
      <View style={{ alignItems: 'center' }}>
        <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" textAlign="center">
          {row.title}
        </Text>
        <Text {...typographyStyles.footnoteRegular} color="$textSecondary" textAlign="center">
          {when}
        </Text>
      </View>
    </View>
    {amount ? (
      <View>
        <HeroAmount isStruck={isStruck}>{amount}</HeroAmount>
        {secondAmount ? (
          <Text {...typographyStyles.subheadlineMedium} color="$textSecondary" textAlign="center">
            {secondAmount}
          </Text>
        ) : null}
      </View>
    ) : null}
  </View>
)
