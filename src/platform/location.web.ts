/*
 * Plays the location permission and the position from settings that can be changed, starting with
 * a permission still to be asked for.
 */
import { played } from './device.web'
import type * as phone from './location'
import { ANSWERS, answerTo, type Answer } from './played-permission.web'

const location = played('location', { permission: 'ask' as Answer, isFound: true, latitude: 37.9838, longitude: 23.7275 }, { permission: ANSWERS })

export const mayLocate: typeof phone.mayLocate = async () => {
  // The answer is stored, so the next call starts from it instead of from "ask".
  location.permission = await answerTo(location.permission, 'Ulvera would like to know where you are')
  return location.permission === 'granted'
}

export const findRoughPlace: typeof phone.findRoughPlace = async () => {
  // Fails by rejecting, as on a phone that finds no position.
  if (!location.isFound) throw new Error('Nothing tells where this phone is')
  return { latitude: location.latitude, longitude: location.longitude }
}
