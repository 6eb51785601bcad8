import { Accuracy, getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location'

export type Place = { latitude: number; longitude: number }

/** Asks the person, unless they have answered before. */
export const mayLocate = async (): Promise<boolean> => (await requestForegroundPermissionsAsync()).granted

/** To a few kilometres. Fails where nothing tells. */
export async function findRoughPlace(): Promise<Place> {
  const { coords } = await getCurrentPositionAsync({ accuracy: Accuracy.Low })
  return { latitude: coords.latitude, longitude: coords.longitude }
}
