/*
 * Draws small general signs, stroked or filled. The boxes differ from 16 to 36 units, so a path
 * copied from one sign to another changes its apparent size unless its box comes along.
 */
import { icon, line, solid, tertiary } from './icon'

export const CheckIcon = icon({ box: 16, size: 16 }, line('M2.75 8.25l3.5 3.5 7-7'))

export const CloseIcon = icon({ box: 20, tint: tertiary }, line('M5 5l10 10M15 5 5 15'))

export const PlusIcon = icon({ box: 32, size: 32 }, line('M16 7.25v17.5M7.25 16h17.5', 2.5))

/**
 * This is the crossbar of `PlusIcon` unchanged. It runs from 7.25 to 24.75, centred on 16, so the
 * bar stays put when the two swap.
 */
export const MinusIcon = icon({ box: 32, size: 32 }, line('M7.25 16h17.5', 2.5))

export const InfoIcon = icon({}, line('M3 12a9 9 0 1 1 18 0 9 9 0 1 1-18 0zM12 11.5V16M12 8v.01'))

/**
 * The dot and the stem run against the direction of the disc and are therefore holes that show the
 * background.
 */
export const InfoFilledIcon = icon(
  {},
  solid(
    'M2 12a10 10 0 1 1 20 0 10 10 0 1 1-20 0zM10.75 7.75a1.25 1.25 0 1 0 2.5 0 1.25 1.25 0 1 0-2.5 0zM12 10.5a1 1 0 0 0-1 1v5a1 1 0 0 0 1 1a1 1 0 0 0 1-1v-5a1 1 0 0 0-1-1z',
  ),
)

export const QuestionIcon = icon({}, line('M3 12a9 9 0 1 1 18 0 9 9 0 1 1-18 0zM9.5 9.8a2.5 2.5 0 1 1 3.8 2.1c-.8.5-1.3 1-1.3 1.9M12 16.5v.01'))

/**
 * The box starts at 18.5 18 to centre the triangle, whose axis is at 36.5. An opacity given to
 * this icon is ignored.
 */
export const WarningIcon = icon(
  { box: '18.5 18 36 36', size: 24 },
  solid(
    'M33.45 23.92A3.5 3.5 0 0 1 39.55 23.92L51.57 45.28A3.5 3.5 0 0 1 48.52 50.5L24.48 50.5A3.5 3.5 0 0 1 21.43 45.28zM36.5 29a1.75 1.75 0 0 0-1.75 1.75v7.5a1.75 1.75 0 0 0 1.75 1.75a1.75 1.75 0 0 0 1.75-1.75v-7.5a1.75 1.75 0 0 0-1.75-1.75zM34.5 44.25a2 2 0 1 0 4 0 2 2 0 1 0-4 0z',
  ),
)

export const DollarIcon = icon({}, line('M12 3v18M16.5 8a4 4 0 0 0-3.5-2h-2a3 3 0 0 0 0 6h2a3 3 0 0 1 0 6h-2a4 4 0 0 1-3.5-2'))

export const PercentIcon = icon({}, line('M19 5 5 19M4.5 7a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0zM14.5 17a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0z'))

export const AtTagIcon = icon({}, line('M8 12a4 4 0 1 1 8 0 4 4 0 1 1-8 0zM16 8v5.5a2.5 2.5 0 0 0 5 0V12a9 9 0 1 0-4 7.5'))

export const DragHandleIcon = icon({}, line('M4 9h16M4 15h16'))
