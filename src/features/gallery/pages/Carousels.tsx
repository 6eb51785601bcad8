/*
 * Shows the paged carousel with its dots, then dots on their own and segmented controls. The
 * carousel and its dots are tied together through one settled index: a dot asks the carousel to
 * scroll, and the carousel reports back where it came to rest. The segmented controls each keep
 * their own selection.
 */
import { useRef, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { AppSegmentedControl, CarouselSlideFocus, TapArea, Text } from '@/ui'
import { useLayoutWidth } from '@/ui/layout'
import { PagedCarousel, type PagedCarouselHandle } from '@/ui/PagedCarousel'
import { PaginationPill } from '@/ui/PaginationPill'
import { colors, typographyStyles } from '@/ui/tokens'
import { Sample } from '../Samples'

/**
 * One colour for each slide; the length also sets the number of dots, so the two cannot drift
 * apart.
 */
const SLIDES = [colors.accent.blue, colors.accent.purple, colors.accent.pink, colors.accent.green]

/**
 * An active index of 7 among 3 dots matches none of them, which gives the "none" case. The empty
 * block at the end adds height, so the page has something to scroll.
 */
export default function Carousels() {
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 16, gap: 24 }}>
      <Cards />
      <View style={{ paddingHorizontal: 16, gap: 24 }}>
        <Sample title="Dots that only tell: first, last, none">
          <View style={{ gap: 12 }}>
            <PaginationPill count={3} activeIndex={0} />
            <PaginationPill count={3} activeIndex={2} />
            <PaginationPill count={3} activeIndex={7} />
            <PaginationPill count={1} activeIndex={0} />
          </View>
        </Sample>
        <Segments title="Two segments" values={['Personal', 'Company']} />
        <Segments title="Three segments" values={['IBAN', 'SWIFT', 'ACH']} />
        <Segments title="Long Greek labels" values={['Προσωπικός λογαριασμός', 'Εταιρικός λογαριασμός', 'Διεθνής μεταφορά']} />
        <Segments title="Nothing chosen shows the first" values={['USD', 'EUR', 'GBP']} first={-1} />
        <View style={{ height: 400 }} />
      </View>
    </ScrollView>
  )
}

function Cards() {
  // Slides are 120 narrower than the layout, 270 on a width of 390, which leaves room for the
  // neighbours to show.
  const { width } = useLayoutWidth()
  const carousel = useRef<PagedCarouselHandle>(null)
  // Set by onSettle and not by the dot press, so the dots follow where the carousel really stops.
  const [settledOn, setSettledOn] = useState(0)
  // Undefined until a slide is pressed. The text falls back with ?? because index 0 is a real
  // press and || would show it as 'none'.
  const [pressed, setPressed] = useState<number>()
  return (
    <View style={{ alignItems: 'center', gap: 12, overflow: 'hidden' }}>
      <PagedCarousel
        ref={carousel}
        slides={SLIDES}
        width={width - 120}
        height={180}
        onSettle={setSettledOn}
        renderSlide={({ item, index, animationValue }) => (
          <CarouselSlideFocus animationValue={animationValue}>
            <TapArea onPress={() => setPressed(index)} accessibilityLabel={`Card ${index + 1}`} style={{ height: 180, paddingHorizontal: 8 }}>
              <View style={{ flex: 1, borderRadius: 20, backgroundColor: item }} />
            </TapArea>
          </CarouselSlideFocus>
        )}
      />
      <PaginationPill count={SLIDES.length} activeIndex={settledOn} onIndexPress={(index) => carousel.current?.scrollTo(index)} />
      <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
        {`Settled on ${settledOn}, pressed ${pressed ?? 'none'}`}
      </Text>
    </View>
  )
}

function Segments({ title, values, first = 0 }: { title: string; values: string[]; first?: number }) {
  // The first prop is read on mount only. The title prints this state as it is, so the sample that
  // starts at -1 reads (-1) until a segment is chosen, whatever the control highlights.
  const [selected, setSelected] = useState(first)
  return (
    <Sample title={`${title} (${selected})`}>
      <AppSegmentedControl values={values} selectedIndex={selected} onChange={setSelected} />
    </Sample>
  )
}
