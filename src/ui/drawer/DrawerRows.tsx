/*
 * Draws a drawer's rows as a virtualised list in one rounded block, under an optional title and an
 * optional pinned row. The title is the list's header and the pinned row is item 0, so an index
 * into `data` and an index into the list differ by one when something is pinned. Positions come
 * from `rowOffset` and not from measuring rows, which lets the list jump to rows it has not drawn.
 * A requested jump is kept in a ref until layout and heights are known, and is then carried out
 * once.
 */
import { memo, useCallback, useEffect, useImperativeHandle, useMemo, useRef, type ReactElement, type ReactNode, type Ref, type RefObject } from 'react'
import { StyleSheet, View, type FlatList, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { colors } from '../tokens/palette'
import { PICKER_LIST_PADDING, PICKER_LIST_RADIUS, rowLength, rowOffset } from './row-offsets'

export type BottomDrawerList<Item> = {
  data: readonly Item[]
  /** Each row is drawn exactly this high, so that the list can jump to a row that it has not drawn yet. */
  rowHeight: number
  /**
   * Keys must be unique, and `__pinned` is taken by the pinned row.
   */
  keyExtractor: (item: Item) => string
  /**
   * Should keep its identity between renders, since a new function redraws each mounted row.
   */
  renderItem: (item: Item) => ReactNode
  /** Shown when `data` is empty. */
  empty?: ReactNode
}

export type BottomDrawerHandle = {
  /** `index` counts the rows of `data`; `viewPosition` is 0 for the top of what is in sight, 0.5 for its middle, 1 for its bottom. */
  scrollToIndex: (index: number, viewPosition: number) => void
}

/**
 * `height` includes the block's padding, which a first or last row has on top of `rowHeight`.
 */
type RowProps<Item> = { item: Item; renderItem: (item: Item) => ReactNode; height: number; isFirst: boolean; isLast: boolean }

/**
 * The cast gives back the type parameter that `memo` drops.
 */
const Row = memo(function Row<Item>({ item, renderItem, height, isFirst, isLast }: RowProps<Item>) {
  return <View style={[styles.row, { height }, isFirst && styles.first, isLast && styles.last]}>{renderItem(item)}</View>
}) as <Item>(props: RowProps<Item>) => ReactElement

type DrawerRowsProps<Item> = {
  list: BottomDrawerList<Item>
  /** The large title's block; its height is 0 until it is measured. */
  title: ReactElement | null
  titleHeight: number
  pinned: ReactElement | null
  pinnedHeight: number
  contentStyle: ViewStyle
  scrolling: ScrollingProps
  /**
   * Owned by the body, which scrolls through it too.
   */
  flatList: RefObject<FlatList | null>
  ref?: Ref<BottomDrawerHandle>
}

/**
 * Picked from the scroll view's props, so that one object fits both kinds of scroller.
 */
export type ScrollingProps = Pick<
  Parameters<typeof Animated.ScrollView>[0],
  | 'onScroll'
  | 'onContentSizeChange'
  | 'scrollEventThrottle'
  | 'stickyHeaderIndices'
  | 'keyboardShouldPersistTaps'
  | 'keyboardDismissMode'
  | 'onTouchMove'
  | 'showsVerticalScrollIndicator'
>

export function DrawerRows<Item>({ list, title, titleHeight, pinned, pinnedHeight, contentStyle, scrolling, flatList, ref }: DrawerRowsProps<Item>) {
  const { data, rowHeight, keyExtractor, renderItem, empty } = list
  const pinnedCount = pinned ? 1 : 0
  const rowCount = data.length
  // With a title of 100, a pinned row of 72 and three rows of 56, the rows begin at 172, 232 and
  // 288, and the last one ends at 348.
  const measures = useMemo(
    () => ({ titleHeight, hasPinned: pinnedCount > 0, pinnedHeight, rowHeight, rowCount }),
    [titleHeight, pinnedCount, pinnedHeight, rowHeight, rowCount],
  )
  // The null holds the pinned row's place. The array stays the same while `data` does, so a mere
  // render does not look like new rows to the list.
  const items = useMemo<(Item | null)[]>(() => (pinnedCount ? [null, ...data] : [...data]), [pinnedCount, data])

  // Holds one request at most: a later one replaces an earlier one that still waits.
  const wanted = useRef<{ index: number; viewPosition: number } | null>(null)
  const isLaidOut = useRef(false)
  // A part that is not there need not be waited for; one that is there counts once its height is
  // above 0.
  const isMeasured = (!title || titleHeight > 0) && (!pinned || pinnedHeight > 0)

  /** A jump asked for before everything is measured waits, or it would miss its row by the title's height. */
  const jump = useCallback(() => {
    if (!wanted.current || !isLaidOut.current || !isMeasured) return
    const { index, viewPosition } = wanted.current
    // Cleared before the range check, so a request is used up even if its row does not exist.
    // Otherwise the effect below would repeat the jump whenever a height or the row count changes.
    wanted.current = null
    // The list throws for an index it does not have, such as -1 or any index into empty data.
    if (index < 0 || index >= rowCount) return
    // Keeps the row out from under the pinned row. With 72 pinned, position 0 moves it down by 72,
    // position 0.5 by 36, to the middle of what is left in sight, and position 1 by nothing.
    const viewOffset = pinnedHeight * (1 - viewPosition)
    flatList.current?.scrollToIndex({ index: index + pinnedCount, viewPosition, viewOffset, animated: false })
  }, [isMeasured, rowCount, pinnedCount, pinnedHeight, flatList])

  // `jump` changes with the measures, so a waiting request is tried again as soon as they are
  // complete.
  useEffect(jump, [jump])
  useImperativeHandle(
    ref,
    () => ({
      scrollToIndex(index, viewPosition) {
        wanted.current = { index, viewPosition }
        jump()
      },
    }),
    [jump],
  )

  return (
    <Animated.FlatList
      ref={flatList}
      {...scrolling}
      data={items}
      keyExtractor={(item, index) => (index < pinnedCount ? '__pinned' : keyExtractor(item as Item))}
      renderItem={({ item, index }) =>
        index < pinnedCount ? (
          pinned
        ) : (
          <Row
            item={item as Item}
            renderItem={renderItem}
            height={rowLength(index, measures)}
            isFirst={index === pinnedCount}
            isLast={index === pinnedCount + rowCount - 1}
          />
        )
      }
      getItemLayout={(_, index) => ({ index, offset: rowOffset(index, measures), length: rowLength(index, measures) })}
      ListHeaderComponent={title}
      ListFooterComponent={rowCount === 0 && empty ? <View style={styles.empty}>{empty}</View> : null}
      onLayout={() => {
        // Positions other than 0 depend on the list's own height, so no jump happens before this.
        // Setting a ref renders nothing, which is why `jump` is called by hand.
        isLaidOut.current = true
        jump()
      }}
      contentContainerStyle={contentStyle}
      initialNumToRender={14}
      maxToRenderPerBatch={16}
      windowSize={7}
      removeClippedSubviews
    />
  )
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 16, paddingHorizontal: PICKER_LIST_PADDING, overflow: 'hidden', backgroundColor: colors.surface.pressed },
  first: { paddingTop: PICKER_LIST_PADDING, borderTopLeftRadius: PICKER_LIST_RADIUS, borderTopRightRadius: PICKER_LIST_RADIUS },
  last: { paddingBottom: PICKER_LIST_PADDING, borderBottomLeftRadius: PICKER_LIST_RADIUS, borderBottomRightRadius: PICKER_LIST_RADIUS },
  empty: { paddingHorizontal: 16 },
})
