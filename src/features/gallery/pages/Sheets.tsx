/*
 * Opens bottom sheets in many settings, nested, in pairs and under a lock, with live counters
 * above them. A sheet's content holds a button for another sheet, so they can be stacked as deep
 * as wanted. The lock is a small store of this page, connected while the page is mounted and
 * switched by timers. The counters read the shared sheet stores and should return to 0 after the
 * last sheet has gone.
 */
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { create } from 'zustand'
import { BottomModal, Button, Text, toast, useSheetOpenStore } from '@/ui'
import { connectAppLock } from '@/ui/sheet/app-lock'
import type { BottomModalProps } from '@/ui/sheet/BottomModal'
import { navBarHiddenCount, useSheetPresenterStore } from '@/ui/sheet/sheet-counts'
import { SheetDragHandle } from '@/ui/sheet/SheetDragHandle'
import { typographyStyles } from '@/ui/tokens'
import { Sample, Samples, SideBySide } from '../Samples'

/**
 * Lives outside the component, so a timer that fires after the page has gone still finds it and
 * can unlock.
 */
const useLock = create(() => ({ isLocked: false }))

const SHEETS: Record<string, Partial<BottomModalProps>> = {
  Plain: {},
  Resizable: { resizable: true, maxHeight: 700 },
  Floating: { horizontalInset: 12, bottomInset: 12, borderBottomRadius: 48 },
  Fading: { animationType: 'fade' },
  'Without motion': { animationType: 'none' },
  'Only its button closes': { dismissible: false },
  'To the bottom edge': { extendContentBottom: true },
}

export default function Sheets() {
  // Both sheets of the pair read this one flag, so closing either closes both.
  const [together, setTogether] = useState(false)
  const isLocked = useLock((lock) => lock.isLocked)
  // Connects once on mount. Whatever connectAppLock returns becomes the cleanup on unmount, so
  // keep the arrow's implicit return.
  useEffect(() => connectAppLock(useLock), [])

  return (
    <Samples>
      <Counts />
      <Sample title="One sheet; each holds another">
        <SideBySide>
          {Object.entries(SHEETS).map(([name, props]) => (
            <SheetBehindButton key={name} name={name} {...props} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Two sheets of one parent take turns">
        <Button size="small" onPress={() => setTogether(true)}>
          Open both
        </Button>
        {['First', 'Second'].map((name) => (
          <BottomModal key={name} open={together} onOpenChange={setTogether}>
            <Inside name={name} onClose={() => setTogether(false)} />
          </BottomModal>
        ))}
      </Sample>
      <Sample title="Locks in two seconds, for two seconds">
        <Button size="small" disabled={isLocked} onPress={lockSoon}>
          Lock soon
        </Button>
      </Sample>
    </Samples>
  )
}

/**
 * Both delays count from the press: locked at 2 seconds and unlocked at 4, which leaves two
 * seconds of lock.
 */
function lockSoon() {
  setTimeout(() => useLock.setState({ isLocked: true }), 2000)
  setTimeout(() => useLock.setState({ isLocked: false }), 4000)
}

/**
 * This component and Inside contain each other. The nesting ends because a closed sheet does not
 * draw its children; if BottomModal drew them while closed, it would go on without end.
 */
function SheetBehindButton({ name, ...props }: { name: string } & Partial<BottomModalProps>) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <Button size="small" variant="secondary" onPress={() => setOpen(true)}>
        {name}
      </Button>
      <BottomModal open={open} onOpenChange={setOpen} {...props}>
        <Inside name={name} onClose={() => setOpen(false)} />
      </BottomModal>
    </>
  )
}

function Inside({ name, onClose }: { name: string; onClose: () => void }) {
  // Counts the draws of this mounting and starts again from 0 when the content is mounted anew. A
  // number that climbs during a drag means the drag redraws the content.
  const drawn = useRef(0)
  drawn.current += 1

  return (
    <View style={{ padding: 16, gap: 16 }}>
      <SheetDragHandle>
        <View style={{ paddingVertical: 16 }}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
            {name}
          </Text>
          <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
            {`Drag here. Drawn ${drawn.current} times`}
          </Text>
        </View>
      </SheetDragHandle>
      <SideBySide>
        <SheetBehindButton name="Another one" />
        <Button size="small" variant="secondary" onPress={() => void toast.show('Copied')}>
          Toast
        </Button>
        <Button size="small" onPress={onClose}>
          Done
        </Button>
      </SideBySide>
    </View>
  )
}

/** All are 0 once every sheet has gone. */
function Counts() {
  const open = useSheetOpenStore(({ count }) => count)
  const { busy, native } = useSheetPresenterStore()
  const [bar, setBar] = useState(0)
  // navBarHiddenCount is a plain function that announces no change, so it is asked five times a
  // second. The figure can lag by about 200 ms, and an unchanged number causes no lasting redraws.
  useEffect(() => {
    const timer = setInterval(() => setBar(navBarHiddenCount()), 200)
    return () => clearInterval(timer)
  }, [])
  // Adds up the counts of all the keys: 1 and 2 give 3. The starting 0 covers an empty object,
  // where reduce would otherwise throw.
  const slots = Object.values(busy).reduce((sum, count) => sum + count, 0)
  return (
    <Text {...typographyStyles.bodyMedium} color="$textPrimary">
      {`Open ${open}, slots ${slots}, windows going ${native}, bar hidden ${bar}`}
    </Text>
  )
}
