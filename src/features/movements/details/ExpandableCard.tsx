/*
 * A card that unfolds its content when the header is pressed. It starts closed and keeps its own
 * state, so it closes again only by a press or by being mounted anew. The content is not rendered
 * while closed.
 */
import { useState, type ReactNode } from 'react'
import { Pressable, View } from 'react-native'
import { ChevronDownIcon, ChevronUpIcon } from '@/icons'
import { useSinglePress } from '@/ui'
import { colors } from '@/ui/tokens'

type ExpandableCardProps = {
  header: ReactNode
  /** The open content stands as far from the edge as the header. */
  padded?: boolean
  children: ReactNode
}

export function ExpandableCard({ header, padded = false, children }: ExpandableCardProps) {
  const [isOpen, setOpen] = useState(false)
  const turn = useSinglePress(() => setOpen(!isOpen))
  // Padding moves from the header to the card on opening. Closed it is 4 plus 12, open 16 plus 0,
  // so the header stays where it was.
  const isWide = padded && isOpen
  const Chevron = isOpen ? ChevronUpIcon : ChevronDownIcon
  return (
    <View style={{ gap: padded ? 16 : 4, padding: isWide ? 16 : 4, borderRadius: 20, backgroundColor: colors.surface.pressed }}>
      <Pressable role="button" aria-expanded={isOpen} onPress={turn} style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: isWide ? 0 : 12 }}>
        <View style={{ flex: 1 }}>{header}</View>
        <Chevron size={16} />
      </Pressable>
      {isOpen && <View>{children}</View>}
    </View>
  )
}
