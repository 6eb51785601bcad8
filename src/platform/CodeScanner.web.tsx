import { useEffect, useEffectEvent } from 'react'
import type * as phone from './CodeScanner'
import { onPlayedChange, played } from './device.web'

/** Write a text into `sees`, and it is read as a code before the camera. */
const scanner = played('scanner', { sees: '', isOn: false, torch: false })
Object.assign(scanner, { sees: '', isOn: false, torch: false })

export const CodeScanner: typeof phone.CodeScanner = ({ torch, onRead }) => {
  const look = useEffectEvent(() => {
    const text = scanner.sees
    if (!text) return
    scanner.sees = ''
    onRead(text)
  })
  useEffect(() => {
    Object.assign(scanner, { sees: '', isOn: true })
    const stop = onPlayedChange(look)
    return () => {
      stop()
      Object.assign(scanner, { isOn: false, torch: false })
    }
  }, [])
  useEffect(() => void (scanner.torch = torch), [torch])
  return <div style={{ position: 'absolute', inset: 0, background: PICTURE, filter: torch ? 'brightness(1.8)' : undefined }} />
}

/** A table in a dim room. */
const PICTURE = 'radial-gradient(120% 70% at 30% 20%, #55606b, transparent), linear-gradient(160deg, #3d3a3a 0%, #2a2320 55%, #171312 100%)'
