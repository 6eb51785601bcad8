/*
 * Draws a spending category as a white-label disc: a colour and a glyph looked up in one table, or
 * a grey disc with a card for 'other'.
 */
import { CardIcon, type IconComponent } from '@/icons'
import { Disc } from '@/ui/Disc'
import { colors } from '@/ui/tokens'
import * as glyphs from './category-glyphs'
import type { SpendingCategory } from './spending-category'

const { accent } = colors

/**
 * The Record type demands an entry for every category but 'other', so a newly added category does
 * not compile until it has a look here.
 */
const looks: Record<Exclude<SpendingCategory, 'other'>, [string, IconComponent]> = {
  cafes: [accent.orange, glyphs.ForkAndKnife],
  grocery: [accent.green, glyphs.Basket],
  transport: [accent.purple, glyphs.Car],
  shopping: ['#FD4EA2', glyphs.ShoppingBag],
  entertainment: [accent.indigo, glyphs.GameController],
  health: [accent.red, glyphs.Heart],
  travel: [accent.cyan, glyphs.Aeroplane],
  bills: [accent.blue, glyphs.House],
  sport: [accent.mint, glyphs.Dumbbell],
  education: [accent.yellow, glyphs.GraduationCap],
  government: [accent.brown, glyphs.Columns],
  charity: [accent.mint, glyphs.Heart],
  atm: [accent.green, glyphs.Banknote],
}

export function TransactionCategoryIcon({ category, size }: { category: SpendingCategory; size: number }) {
  // Has to come before the lookup, as it narrows the type to the categories that the table holds.
  if (category === 'other') {
    return (
      <Disc size={size} color={accent.grey}>
        <CardIcon size={size / 2} />
      </Disc>
    )
  }
  // These glyphs get the full size of the disc, unlike the card icon above, so a new one needs its
  // margin within its own drawing.
  const [color, Glyph] = looks[category]
  return (
    <Disc size={size} color={color}>
      <Glyph size={size} />
    </Disc>
  )
}
