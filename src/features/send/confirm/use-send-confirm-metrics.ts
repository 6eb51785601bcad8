import { useMemo, useState } from 'react'
import type { LayoutRectangle } from 'react-native'
import {
  SEND_CONFIRM_BEAM_SEGMENT_HEIGHT,
  SEND_CONFIRM_HANDLE_SIZE,
  SEND_CONFIRM_HINT_GAP,
  SEND_CONFIRM_HINT_LINE_HEIGHT,
  SEND_CONFIRM_RECIPIENT_AVATAR_SIZE,
  SEND_CONFIRM_TRACK_CONTACT_GAP,
  type SendConfirmMetrics,
} from './measures'

type Places = Partial<Record<'avatar' | 'name' | 'amount' | 'content', LayoutRectangle>>

/**
 * Where the handle moves. The places are those of the layout: what the handle scales and shifts is never measured
 * itself, or its target would move while it approaches.
 */
export function useSendConfirmMetrics(contentEnd: number) {
  const [places, setPlaces] = useState<Places>({})
  const measure = useMemo(() => {
    const keep = (name: keyof Places) => (place: LayoutRectangle) => {
      // In a browser a covered page measures 0.
      if (place.height > 0) setPlaces((now) => ({ ...now, [name]: place }))
    }
    const [amount, content] = [keep('amount'), keep('content')]
    type Laid = { nativeEvent: { layout: LayoutRectangle } }
    return {
      avatar: keep('avatar'),
      name: keep('name'),
      amount: ({ nativeEvent }: Laid) => amount(nativeEvent.layout),
      content: ({ nativeEvent }: Laid) => content(nativeEvent.layout),
    }
  }, [])
  const { avatar, name, amount, content } = places
  const metrics = useMemo((): SendConfirmMetrics | undefined => {
    if (!avatar || !name || !amount || !content) return undefined
    const targetY = amount.y + amount.height / 2
    const avatarEnd = avatar.y + SEND_CONFIRM_RECIPIENT_AVATAR_SIZE
    // Into the name's place. On a short phone the handle comes so high that it would cover the avatar there.
    const room = targetY - SEND_CONFIRM_HANDLE_SIZE / 2 - SEND_CONFIRM_BEAM_SEGMENT_HEIGHT - avatarEnd
    const avatarWay = Math.max(0, Math.min(name.y - avatar.y, room))
    return {
      trackTopExpanded: name.y + name.height + SEND_CONFIRM_TRACK_CONTACT_GAP,
      trackTopCollapsed: avatarEnd + avatarWay,
      trackBottom: content.height - contentEnd - SEND_CONFIRM_HINT_LINE_HEIGHT - SEND_CONFIRM_HINT_GAP - SEND_CONFIRM_HANDLE_SIZE / 2,
      targetY,
      avatarWay,
    }
  }, [avatar, name, amount, content, contentEnd])
  return { metrics, measure }
}
