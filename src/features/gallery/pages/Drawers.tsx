/*
 * Shows the bottom drawer with a searchable list of a thousand rows and with free content in
 * several layouts. Each drawer sits behind a button and keeps its own open state. The long one
 * also carries a pinned search field, a footer and an alert on top, and can be scrolled through
 * its ref. Rows print a running draw number, which shows when the list draws them again.
 */
import { useMemo, useRef, useState } from 'react'
import { View } from 'react-native'
import { TrashIcon } from '@/icons'
import { AlertModal, BENEFIT_ICON_SIZE, BenefitRow, BottomDrawer, Button, EmptyState, SearchInput, Text } from '@/ui'
import type { BottomDrawerProps } from '@/ui/drawer/BottomDrawer'
import type { BottomDrawerHandle } from '@/ui/drawer/DrawerRows'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

const ROWS = Array.from({ length: 1000 }, (_, index) => `Row ${index + 1}`)
/**
 * Used both for the height announced to the list and for the height Row really takes. The two must
 * agree, or positions worked out from the announced height would be off.
 */
const ROW_HEIGHT = 56

export default function Drawers() {
  return (
    <Samples>
      <Sample title="1,000 rows under a title and a search row">
        <LongDrawer />
      </Sample>
      <Sample title="Free content">
        <SideBySide>
          <DrawerBehindButton name="Scrolling" title="What you get" subtitle="Three good reasons">
            {Array.from({ length: 12 }, (_, index) => (
              <Benefit key={index} />
            ))}
          </DrawerBehindButton>
          <DrawerBehindButton name="With footer" title="Terms" extendContentBottom footer={<Button fullWidth>Accept</Button>}>
            <Benefit />
          </DrawerBehindButton>
          <DrawerBehindButton name="As high as its content" title="Language" subtitle="Of all texts" fitContent>
            <Benefit />
          </DrawerBehindButton>
          <DrawerBehindButton name="One row" title="One row" list={listOf(['Alone'])} />
        </SideBySide>
      </Sample>
    </Samples>
  )
}

/**
 * The text of a row is also its key, so the texts in one list must differ from each other.
 */
const listOf = (data: string[]) => ({ data, rowHeight: ROW_HEIGHT, keyExtractor: (row: string) => row, renderItem: (row: string) => <Row text={row} /> })

function LongDrawer() {
  const [open, setOpen] = useState(false)
  const [asking, setAsking] = useState(false)
  const [search, setSearch] = useState('')
  const drawer = useRef<BottomDrawerHandle>(null)
  // Rebuilt only when the search changes, so opening the drawer or the alert hands over the same
  // list object. Case and outer spaces are ignored: " ROW 99 " finds Row 99 and Row 990 to 999,
  // eleven rows. A blank search keeps all of them.
  const list = useMemo(
    () => ({ ...listOf(ROWS.filter((row) => row.toLowerCase().includes(search.trim().toLowerCase()))), empty: <EmptyState title="No such row" pt={24} /> }),
    [search],
  )
  return (
    <SideBySide>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        Open
      </Button>
      <Button
        size="small"
        variant="secondary"
        onPress={() => {
          setOpen(true)
          // Waits for the next frame, since the open state set above takes effect only with the
          // next draw. Without a handle by then, nothing scrolls. The index counts from 0 in the
          // filtered list, so 499 is Row 500 only while the search leaves the list whole.
          requestAnimationFrame(() => drawer.current?.scrollToIndex(499, 0.5))
        }}
      >
        Open at row 500
      </Button>
      <BottomDrawer
        ref={drawer}
        open={open}
        onOpenChange={setOpen}
        title="A thousand rows"
        subtitle="Each exactly as high as the next"
        list={list}
        pinned={<SearchInput value={search} onChangeText={setSearch} placeholder="Search" />}
        footer={
          <Button fullWidth variant="destructive" onPress={() => setAsking(true)}>
            Remove all
          </Button>
        }
        overlay={
          <AlertModal
            open={asking}
            onOpenChange={setAsking}
            heading="Remove all rows?"
            body="An alert above a drawer."
            primary={{ label: 'Keep them', onPress: () => setAsking(false) }}
          />
        }
      />
    </SideBySide>
  )
}

/**
 * Lives outside the components, so all rows of all drawers share one count, which goes on after a
 * drawer closes.
 */
let drawnRows = 0

function Row({ text }: { text: string }) {
  // Raised while drawing: a row that is drawn again shows a higher number, and one left alone
  // keeps its old number.
  drawnRows += 1
  return (
    <View style={{ height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 12 }}>
      <Text {...typographyStyles.bodyRegular} color="$textPrimary">
        {text}
      </Text>
      <Text {...typographyStyles.caption1Regular} color="$textTertiary">
        {`drawn as number ${drawnRows}`}
      </Text>
    </View>
  )
}

const Benefit = () => (
  <View style={{ paddingVertical: 12 }}>
    <BenefitRow icon={<TrashIcon size={BENEFIT_ICON_SIZE} />} title="Nothing to carry" subtitle="Your card lives in your phone, and your phone is always with you." />
  </View>
)

/**
 * Gives each sample its own button and open state. The remaining props, children included, are
 * spread last, so an open or onOpenChange passed in would replace the ones set here.
 */
function DrawerBehindButton({ name, ...props }: { name: string } & Partial<BottomDrawerProps<string>>) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        {name}
      </Button>
      <BottomDrawer open={open} onOpenChange={setOpen} {...props} />
    </>
  )
}
