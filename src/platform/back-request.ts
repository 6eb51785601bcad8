import { BackHandler } from 'react-native'

/** The latest listener is asked first; the first one that returns true has dealt with the request. */
export function onBackRequest(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}
