import { CIRCLE_ACTION_HEIGHT } from '@/ui'
import { typographyStyles } from '@/ui/tokens'

export const BALANCE_PILL_HEIGHT = 32
export const BALANCE_PILL_GAP = 12

/** Between the lines of what has no pill. */
export const HOME_TOP_SLOT_GAP = 4

/** Balance and "New Card" take turns here, and nothing below may move. */
export const HOME_TOP_SLOT_HEIGHT = BALANCE_PILL_HEIGHT + BALANCE_PILL_GAP + typographyStyles.xlTitleEmphasized.lineHeight

/** Quick actions and "Issue Card" take turns here. */
export const QUICK_ACTIONS_SLOT_HEIGHT = CIRCLE_ACTION_HEIGHT
