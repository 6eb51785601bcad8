import { played } from './device.web'
import type * as phone from './location'
import { drawSystemDialog } from './system-dialog.web'

const ANSWERS = ['ask', 'granted', 'refused'] as const

const location = played(
  'location',
  { permission: 'ask' as (typeof ANSWERS)[number], isFound: true, latitude: 37.9838, longitude: 23.7275 },
  { permission: ANSWERS },
)

export const mayLocate: typeof phone.mayLocate = async () => {
  if (location.permission === 'ask') {
    const isGranted = (await drawSystemDialog({ title: 'Ulvera would like to know where you are', buttons: ["Don't allow", 'Allow'], coversApp: true })) === 1
    location.permission = isGranted ? 'granted' : 'refused'
  }
  return location.permission === 'granted'
}

export const findRoughPlace: typeof phone.findRoughPlace = async () => {
  if (!location.isFound) throw new Error('Nothing tells where this phone is')
  return { latitude: location.latitude, longitude: location.longitude }
}
