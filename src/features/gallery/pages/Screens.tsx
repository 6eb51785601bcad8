import { useEffect, useRef, useState, type ReactNode } from 'react'
import { Pressable, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { create } from 'zustand'
import { Button, InputField, Text } from '@/ui'
import { AppHeaderCircleButton } from '@/ui/header-buttons'
import { useKeyboardHeight } from '@/ui/hooks'
import { AppScreenShell, LayoutBackground } from '@/ui/layout'
import { connectTabBar } from '@/ui/layout/tab-bar'
import { colors, typographyStyles } from '@/ui/tokens'
import { FullScreen } from '../FullScreen'
import { Sample, Samples, SideBySide } from '../Samples'

const TITLES = { none: undefined, short: 'Activity', long: 'Everything that came and went this year' }
/**
 * null means no list at all, so the screen gets ordinary children; 0 means a list without rows,
 * which shows its empty text. A test for a falsy value would mix the two up.
 */
const ROWS = { none: null, empty: 0, '10,000': 10_000 }

/**
 * The starting position of the switches, and also the source of their names: a button is drawn for
 * each key, so a new entry here appears on the page by itself but does nothing until ChosenScreen
 * reads it.
 */
const SWITCHES = {
  back: true,
  close: false,
  'right control': false,
  footer: false,
  refresh: true,
  glow: false,
  transparent: false,
  fixed: false,
  'header blur': false,
  'tab bar': false,
} satisfies Record<string, boolean>

type Choices = { switches: typeof SWITCHES; title: keyof typeof TITLES; list: keyof typeof ROWS }

/**
 * Created once with the module, so the choices outlast the page. setState merges only the top
 * level: setting title keeps list and switches, but a single switch needs a copy of the whole
 * switches object. The starting object is SWITCHES itself and must not be changed in place.
 */
const useChoices = create<Choices>(() => ({ switches: SWITCHES, title: 'short', list: 'none' }))

const TAB_BAR_HEIGHT = 62
/**
 * Selects just the one flag, so a component using it renders again when the tab bar is switched,
 * not on every other choice.
 */
const useHasTabBar = () => useChoices(({ switches }) => switches['tab bar'])

/** One screen whose frame is put together here. */
export default function Screens() {
  const { switches, title, list } = useChoices()
  // Connects once per mount and hands what connectTabBar returns to React as the cleanup. The
  // empty list of dependencies doesn't freeze anything: the two functions are hooks that read the
  // store and the keyboard whenever a component calls them.
  useEffect(
    () =>
      connectTabBar({
        useTabBarOffset: () => (useHasTabBar() ? TAB_BAR_HEIGHT : 0),
        // Must stay the same comparison as in PlayedTabBar, or the layout would leave room for a
        // bar that is gone. At a height of exactly 62 the bar still counts as visible.
        useKeyboardCoversBottomBar: () => useKeyboardHeight() > TAB_BAR_HEIGHT,
      }),
    [],
  )
  return (
    <Samples>
      <Sample title="With">
        <SideBySide>
          {(Object.keys(SWITCHES) as (keyof typeof SWITCHES)[]).map((name) => (
            <Choice key={name} name={name} chosen={switches[name]} onChoose={() => useChoices.setState({ switches: { ...switches, [name]: !switches[name] } })} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="Title">
        <SideBySide>
          {(Object.keys(TITLES) as Choices['title'][]).map((name) => (
            <Choice key={name} name={`${name} title`} chosen={name === title} onChoose={() => useChoices.setState({ title: name })} />
          ))}
        </SideBySide>
      </Sample>
      <Sample title="List">
        <SideBySide>
          {(Object.keys(ROWS) as Choices['list'][]).map((name) => (
            <Choice key={name} name={`${name} list`} chosen={name === list} onChoose={() => useChoices.setState({ list: name })} />
          ))}
        </SideBySide>
      </Sample>
      <FullScreen name="Open the screen">
        {(close) => (
          <LayoutBackground>
            <ChosenScreen onLeave={close} />
            <PlayedTabBar />
          </LayoutBackground>
        )}
      </FullScreen>
    </Samples>
  )
}

/**
 * Holds no state: the color shows what the store says, and a press only asks for a change.
 */
function Choice({ name, chosen, onChoose }: { name: string; chosen: boolean; onChoose: () => void }) {
  return (
    <Button size="xs" variant={chosen ? 'primary' : 'secondary'} onPress={onChoose}>
      {name}
    </Button>
  )
}

/**
 * Turns the choices into props. A part that is switched off is passed as undefined, not as a
 * handler that does nothing, so the shell can tell that it isn't wanted.
 */
function ChosenScreen({ onLeave }: { onLeave: () => void }) {
  const { switches, title, list } = useChoices()
  const [refreshing, setRefreshing] = useState(false)
  // Plays a refresh without loading anything: the indicator shows at once and goes after two
  // seconds.
  const refresh = () => {
    setRefreshing(true)
    setTimeout(() => setRefreshing(false), 2000)
  }
  // With null, 30 stripes of 56 make 1680 of content, enough to scroll. A fixed screen can't
  // scroll, so it gets four, or 224, and the field at the end has a chance to fit.
  const rowCount = ROWS[list]
  return (
    <AppScreenShell
      title={TITLES[title]}
      onBack={switches.back ? onLeave : undefined}
      onClose={switches.close ? onLeave : undefined}
      headerRight={switches['right control'] ? <AppHeaderCircleButton label="Edit" /> : undefined}
      headerBlur={switches['header blur']}
      glow={switches.glow}
      transparent={switches.transparent}
      scrollable={!switches.fixed}
      onRefresh={switches.refresh ? refresh : undefined}
      refreshing={refreshing}
      footer={switches.footer ? <Button onPress={onLeave}>Continue</Button> : undefined}
      list={
        rowCount === null
          ? undefined
          : {
              data: Array.from({ length: rowCount }, (_, index) => index),
              renderItem: ({ item }) => <Stripe at={item} />,
              ListEmptyComponent: <Line>Nothing has come or gone.</Line>,
            }
      }
    >
      <Draws />
      <View style={{ padding: 16 }}>
        <InputField label="A field at the top" />
      </View>
      {rowCount === null && (
        <>
          {Array.from({ length: switches.fixed ? 4 : 30 }, (_, at) => (
            <Stripe key={at} at={at} />
          ))}
          <View style={{ padding: 16 }}>
            <InputField label="A field at the end" />
          </View>
        </>
      )}
    </AppScreenShell>
  )
}

/** Counts how often the screen's content was drawn: scrolling must not add to it. */
function Draws() {
  // A ref, because it outlasts renders without causing any; counting in state would trigger the
  // very draws it counts. A new mount starts again at 1.
  const drawn = useRef(0)
  drawn.current += 1
  return <Line>{`Drawn ${drawn.current} times`}</Line>
}

function Line({ children }: { children: ReactNode }) {
  return (
    <Text {...typographyStyles.footnoteRegular} color="$textSecondary" padding={16}>
      {children}
    </Text>
  )
}

const { blue, green, orange, pink } = colors.accent
/**
 * Each accent is followed by the plain surface color, so neighbors always differ, also where the
 * eight entries start over: row 8 is plain and row 9 is blue again.
 */
const STRIPES = [blue, colors.surface.secondary, green, colors.surface.secondary, orange, colors.surface.secondary, pink, colors.surface.secondary]

/**
 * Serves both as a list row and as an ordinary child. at counts from 0 and the label from 1, so at
 * 4 gives an orange "Row 5".
 */
function Stripe({ at }: { at: number }) {
  return (
    <Pressable role="button" style={{ height: 56, paddingHorizontal: 16, justifyContent: 'center', backgroundColor: STRIPES[at % STRIPES.length] }}>
      <Text {...typographyStyles.bodyMedium} color="$textPrimary">{`Row ${at + 1}`}</Text>
    </Pressable>
  )
}

function PlayedTabBar() {
  const { bottom } = useSafeAreaInsets()
  const isShown = useHasTabBar()
  // Worked out before the early return, since hooks have to run in the same order on every render,
  // whether the bar is shown or not.
  const isCovered = useKeyboardHeight() > TAB_BAR_HEIGHT
  if (!isShown || isCovered) return null
  // Lets touches through to the screen below, so it takes up room like a tab bar without getting
  // in the way. It sits above the bottom inset, and half its height as radius makes the ends
  // round.
  return (
    <View
      pointerEvents="none"
      style={{
        position: 'absolute',
        left: 16,
        right: 16,
        bottom,
        height: TAB_BAR_HEIGHT,
        borderRadius: TAB_BAR_HEIGHT / 2,
        backgroundColor: colors.surface.pressed,
        zIndex: 20,
      }}
    />
  )
}
