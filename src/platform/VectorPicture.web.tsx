import { Image } from 'expo-image'
import { useEffect, useEffectEvent, useState } from 'react'
import { isSuccess } from './http'
import type * as phone from './VectorPicture'

const loaded = new Map<string, string>()

/** A browser shows a drawing only under its right type, which many servers do not give. */
async function withItsType(uri: string): Promise<string> {
  const answer = await fetch(uri).catch(() => null)
  // Another site may keep its files from scripts and still let them be shown.
  if (!answer) return uri
  return isSuccess(answer.status) ? `data:image/svg+xml,${encodeURIComponent(await answer.text())}` : ''
}

/** Always as an image: put into the page itself, a drawing could run scripts there. */
export const VectorPicture: typeof phone.VectorPicture = ({ uri, size, onError }) => {
  const [, setArrived] = useState('')
  const show = useEffectEvent(() => {
    setArrived(uri)
    if (!loaded.get(uri)) onError?.()
  })
  useEffect(() => {
    if (loaded.has(uri)) return show()
    let isGone = false
    void withItsType(uri).then((source) => {
      loaded.set(uri, source)
      if (!isGone) show()
    })
    return () => void (isGone = true)
  }, [uri])
  const source = loaded.get(uri)
  return source ? <Image source={source} onError={onError} contentFit="cover" alt="" style={{ width: size, height: size }} /> : null
}
