/*
 * Lays chips in a row that scrolls sideways and fades an edge behind which more of them lie.
 * Layout and scroll events write their numbers into one ref, from which the two fade flags are
 * worked out. Choosing a tab reports its key to the owner, who holds the active one, then scrolls
 * to the place noted at that tab's layout.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useRef, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { Chip } from './Chip'
import { useFirstResultFor } from './first-result'
import { colors } from './tokens/palette'

/** Before a tab that is scrolled into sight, so that its neighbour shows. */
const PEEK = 32

/** For the ring around a tab that has the focus. */
const RING = 4

type ChipTabsProps<Key> = { tabs: readonly { key: Key; label: string }[]; active: Key; onChange: (next: Key) => void }

/** Where they are wider than the sheet, they scroll sideways and fade where there are more. */
export function ChipTabs<Key extends string>({ tabs, active, onChange }: ChipTabsProps<Key>) {
  const row = useRef<ScrollView>(null)
  const starts = useRef<Partial<Record<Key, number>>>({})
  // A ref, because the numbers come from separate events and scrolling should not render the row
  // at each step.
  const measures = useRef({ content: 0, room: 0, x: 0 })
  const [hasBefore, setHasBefore] = useState(false)
  const [hasAfter, setHasAfter] = useState(false)
  useFirstResultFor(active)

  const measured = (news: Partial<typeof measures.current>) => {
    // Merges first and reads afterwards, so the flags rest on the latest of all three numbers.
    const { content, room, x } = Object.assign(measures.current, news)
    setHasBefore(x > RING)
    // With content 500 and room 300, x 100 leaves 100 to the right and the fade shows; x 198
    // leaves 2, less than the padding, and it goes.
    setHasAfter(content - room - x > RING)
  }
  const choose = (next: Key) => {
    onChange(next)
    // A tab that starts at 200 is scrolled to 168. One without a noted place counts as starting at
    // 0.
    row.current?.scrollTo({ x: (starts.current[next] ?? 0) - PEEK })
  }
  return (
    <View style={{ flex: 1, margin: -RING }}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ padding: RING }}
        onContentSizeChange={(content) => measured({ content })}
        onLayout={({ nativeEvent }) => measured({ room: nativeEvent.layout.width })}
        onScroll={({ nativeEvent }) => measured({ x: nativeEvent.contentOffset.x })}
        scrollEventThrottle={16}
      >
        {tabs.map(({ key, label }) => (
          <View key={key} onLayout={({ nativeEvent }) => (starts.current[key] = nativeEvent.layout.x)}>
            <Chip filled={key === active} aria-selected={key === active} onPress={() => choose(key)}>
              {label}
            </Chip>
          </View>
        ))}
      </ScrollView>
      {hasBefore && <Fade side="left" />}
      {hasAfter && <Fade side="right" />}
    </View>
  )
}

/**
 * Has to be a six-digit hex colour, since the fade appends two zeros as its alpha.
 */
const SHEET = colors.surface.secondary

const Fade = ({ side }: { side: 'left' | 'right' }) => (
  <LinearGradient
    pointerEvents="none"
    colors={side === 'left' ? [SHEET, `${SHEET}00`] : [`${SHEET}00`, SHEET]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    style={{ position: 'absolute', top: 0, bottom: 0, [side]: 0, width: 32 }}
  />
)
