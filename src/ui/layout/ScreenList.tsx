import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { createContext, use, useImperativeHandle, useState, type ComponentProps, type Ref } from 'react'
import type { ScrollView } from 'react-native'
import { useAnimatedReaction, useAnimatedRef, useScrollOffset, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { FormScrollView } from '../FormScrollView'

type FrameProps = 'ListHeaderComponent' | 'contentContainerStyle' | 'refreshControl'
type NotForScreens = 'renderScrollComponent' | 'overrideProps' | 'horizontal' | 'onRefresh' | 'refreshing' | 'progressViewOffset'

/** The list's own properties, without what the frame sees to. */
export type ScreenListProps<Item> = Omit<FlashListProps<Item>, FrameProps | NotForScreens>

/** The rows in sight come in one go. The list would draw them two by two, and itself again each time. */
const AT_ONCE = { initialDrawBatchSize: 20 }

const ScrollOffset = createContext<SharedValue<number> | null>(null)

/** The list keeps `onScroll` for itself, so the offset is read off beside it. */
function ListScrollView({ ref, ...rest }: Omit<ComponentProps<typeof FormScrollView>, 'ref' | 'scrollY'> & { ref?: Ref<ScrollView> }) {
  const scrollY = use(ScrollOffset)!
  const scrollView = useAnimatedRef<ScrollView>()
  useScrollOffset(scrollView, scrollY)
  useImperativeHandle(ref, () => scrollView.current!)
  return <FormScrollView {...rest} ref={scrollView} scrollY={scrollY} />
}

type Props<Item> = { scrollY: SharedValue<number>; list: ScreenListProps<Item> } & Pick<FlashListProps<Item>, FrameProps>

export function ScreenList<Item>({ scrollY, list, ...frame }: Props<Item>) {
  const keepsPlace = useWasScrolled(scrollY)
  return (
    <ScrollOffset value={scrollY}>
      <FlashList
        maintainVisibleContentPosition={{ disabled: !keepsPlace }}
        {...list}
        {...frame}
        overrideProps={AT_ONCE}
        renderScrollComponent={ListScrollView as FlashListProps<Item>['renderScrollComponent']}
      />
    </ScrollOffset>
  )
}

/**
 * From then on, rows that arrive above leave those in sight where they are. Before, they push them down, or a screen
 * whose first rows come in two steps would open scrolled.
 */
function useWasScrolled(scrollY: SharedValue<number>): boolean {
  const [wasScrolled, setWasScrolled] = useState(false)
  useAnimatedReaction(
    () => scrollY.value > 0,
    (isScrolled, before) => {
      if (isScrolled && !before) scheduleOnRN(setWasScrolled, true)
    },
  )
  return wasScrolled
}
