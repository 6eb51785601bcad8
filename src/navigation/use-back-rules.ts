import { useFocusEffect, useNavigation } from 'expo-router'
import { useCallback, useEffect, useRef } from 'react'
import { onBackRequest } from '@/platform/back-request'

const BACK_ACTIONS = ['POP', 'GO_BACK', 'POP_TO_TOP']

/**
 * Asks `answer` before a way back leaves the screen: the header's arrow, the phone's button or the browser's. True keeps
 * the screen. A swipe cannot be refused once it is over, so `canSwipe` says beforehand.
 */
export function useBackRules(answer: () => boolean, canSwipe: boolean): void {
  const navigation = useNavigation()
  const latest = useRef(answer)
  useEffect(() => {
    latest.current = answer
  })

  useFocusEffect(useCallback(() => onBackRequest(() => latest.current()), []))

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (BACK_ACTIONS.includes(event.data.action.type) && latest.current()) event.preventDefault()
      }),
    [navigation],
  )

  useEffect(() => navigation.setOptions({ gestureEnabled: canSwipe }), [navigation, canSwipe])
}
