import { fromBase64 } from '@/platform/base64'
import { dynamicClient } from '@/wallet/client'

const SETTLING_S = 30

/** The latest token that came while the app was running, and when. One that was stored came nobody knows when. */
let arrival: { token: string; at: number } | undefined

dynamicClient.auth.on('tokenChanged', (token) => {
  if (token && dynamicClient.sdk.loaded && token !== arrival?.token) arrival = { token, at: Date.now() }
})

type Claims = Record<string, unknown>

/** Only for diagnostics and for the time of a refresh: nobody here checks the signature. */
export function readClaims(token: string | undefined): Claims {
  try {
    const base64 = (token?.split('.')[1] ?? '').replace(/-/g, '+').replace(/_/g, '/')
    return (JSON.parse(new TextDecoder().decode(fromBase64(base64))) as Claims | null) ?? {}
  } catch {
    return {}
  }
}

/** The phone's clock may be wrong, so a token is as old as the time since it came. Only a stored one is judged by the clock. */
export function secondsLeft(token: string | undefined): number | undefined {
  const { exp, iat } = readClaims(token)
  if (typeof exp !== 'number') return undefined
  if (arrival?.token !== token || typeof iat !== 'number') return exp - Math.floor(Date.now() / 1000)
  return exp - iat - ageOf(arrival!)
}

const ageOf = ({ at }: { at: number }) => Math.floor((Date.now() - at) / 1000)

/** Renewing such a token would only bring another like it. */
export const hasJustCome = (token: string): boolean => arrival?.token === token && Math.abs(ageOf(arrival)) < SETTLING_S
