import { BlockAlert } from '@/features/cards'
// The record of earlier payments is read from the start: nobody has to wait for it at the first press, and it goes at sign-out.
import '@/features/payments'
import { HomeLayout } from '@/navigation'

/** A link to a deeper screen has home beneath it. */
export const unstable_settings = { initialRouteName: 'index' }

export default function HomeLayoutRoute() {
  return (
    <>
      <HomeLayout />
      <BlockAlert />
    </>
  )
}
