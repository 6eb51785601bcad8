/** The corner radius of the rounded block that holds a drawer's rows. */
export const PICKER_LIST_RADIUS = 24
/** The inner padding of that block. */
export const PICKER_LIST_PADDING = 4

type DrawerListMeasures = {
  /** Of the large title above the list. */
  titleHeight: number
  hasPinned: boolean
  pinnedHeight: number
  rowHeight: number
  rowCount: number
}

/** Where the item at `index` begins. The pinned row, if there is one, is item 0. */
export function rowOffset(index: number, { titleHeight, hasPinned, pinnedHeight, rowHeight, rowCount }: DrawerListMeasures): number {
  const row = index - (hasPinned ? 1 : 0)
  if (row < 0) return titleHeight
  const paddings = (row > 0 ? 1 : 0) + (row > 0 && row === rowCount ? 1 : 0)
  return titleHeight + (hasPinned ? pinnedHeight : 0) + row * rowHeight + paddings * PICKER_LIST_PADDING
}

export const rowLength = (index: number, measures: DrawerListMeasures): number => rowOffset(index + 1, measures) - rowOffset(index, measures)
