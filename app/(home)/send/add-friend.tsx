/*
 * Renders the screen for adding a friend and lets it close.
 */
import { AddFriendScreen } from '@/features/recipients/screens'
import { useGoBack } from '@/navigation'

export default function SendAddFriendRoute() {
  return <AddFriendScreen onClose={useGoBack()} />
}
