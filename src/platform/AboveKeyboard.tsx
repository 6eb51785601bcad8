import { createContext, use, useEffect, useState, type ReactNode } from 'react'
import { Keyboard, LayoutAnimation, View, type KeyboardEvent } from 'react-native'

const EndsAtKeyboard = createContext(false)

/** Whether the keyboard takes its room from the whole surroundings, so that nothing in them has to make way. */
export const useEndsAtKeyboard = () => use(EndsAtKeyboard)

/** For windows above the app: the keyboard lies over them. */
export function BelowKeyboard({ children }: { children?: ReactNode }) {
  return <EndsAtKeyboard value={false}>{children}</EndsAtKeyboard>
}

/** Ends the app where the keyboard begins. Where the system has shrunk the window already, nothing is left to take away. */
export function AboveKeyboard({ children }: { children?: ReactNode }) {
  const [bottom, setBottom] = useState(0)
  const [keyboardTop, setKeyboardTop] = useState(Infinity)

  useEffect(() => {
    const follow = ({ duration, endCoordinates: { screenY } }: KeyboardEvent) => {
      // The shortest motion that the system accepts.
      if (duration > 10) LayoutAnimation.configureNext({ duration, update: { duration, type: 'keyboard' } })
      // A keyboard that fades in place of sliding reports 0 once it leaves.
      setKeyboardTop(screenY || Infinity)
    }
    const release = (event: KeyboardEvent) => follow({ ...event, endCoordinates: { ...event.endCoordinates, screenY: Infinity } })
    // One system tells before the motion, the other only afterwards.
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', follow),
      Keyboard.addListener('keyboardDidShow', follow),
      Keyboard.addListener('keyboardWillHide', release),
      Keyboard.addListener('keyboardDidHide', release),
    ]
    return () => subscriptions.forEach((subscription) => subscription.remove())
  }, [])

  return (
    <EndsAtKeyboard value>
      <View onLayout={({ nativeEvent: { layout } }) => setBottom(layout.y + layout.height)} style={{ flex: 1, paddingBottom: Math.max(0, bottom - keyboardTop) }}>
        {children}
      </View>
    </EndsAtKeyboard>
  )
}
