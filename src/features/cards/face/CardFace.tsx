import { CardBackside } from './CardBackside'
import { CardFront } from './CardFront'
import { CardSurface } from './CardSurface'
import type { CardModel } from '../card-model'

/** While the number is empty, the face shows the last four digits beside places to fill. */
export type CardLook = Pick<CardModel, 'number' | 'last4' | 'tier' | 'locked' | 'expiry' | 'cvv'>

export type CardFaceProps = {
  card: CardLook
  /** Turned over. A locked card has its front on both sides. */
  revealed?: boolean
  /** The look of a lying card. */
  edge?: boolean
  /** Absent: the card's tier. Null: no chip. */
  chip?: string | null
  /** Receives the text that was pressed on the back. */
  onCopyField?: (text: string) => void
  onCopyNumber?: () => void
}

export const CardFace = ({ card, revealed = false, edge = false, chip, onCopyField, onCopyNumber }: CardFaceProps) => (
  <CardSurface edge={edge}>
    {revealed && !card.locked ? <CardBackside card={card} onCopyField={onCopyField} /> : <CardFront card={card} tilted={edge} chip={chip} onCopyNumber={onCopyNumber} />}
  </CardSurface>
)
