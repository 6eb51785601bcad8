import type * as phone from './room-while-typing'

const FIELD_BELOW_ITS_LINE = 18

// A letter stops any scrolling that is under way, and then a browser shows just the line with the caret.
export const roomWhileTyping: typeof phone.roomWhileTyping = (below) => ({ scrollPaddingBottom: below + FIELD_BELOW_ITS_LINE }) as object
