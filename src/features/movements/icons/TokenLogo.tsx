import { Image } from 'expo-image'
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import { stablecoinFiat } from '@/api'
import { tokenLogo } from '@/icons'
import { VectorPicture } from '@/platform/VectorPicture'
import { CountryFlag } from '@/ui'

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2, overflow: 'hidden', flexShrink: 0 }) as const

type TokenLogoProps = {
  /** Of any picture, for when the app carries none of its own. */
  uri?: string
  symbol?: string
  size: number
  /** Shows a stablecoin's own logo in place of its currency's flag. */
  coin?: boolean
  /** In the place of a picture that cannot be loaded. */
  fallback?: ReactNode
}

export function TokenLogo({ uri, symbol, size, coin = false, fallback = null }: TokenLogoProps) {
  const fiat = symbol && !coin ? stablecoinFiat(symbol) : undefined
  if (fiat) return <CountryFlag isoCode={fiat.countryCode} size={size} />
  const own = tokenLogo(symbol)
  if (own) return <Image source={own} loading="eager" accessible={false} alt="" style={circle(size)} />
  return <View style={circle(size)}>{uri ? <RemotePicture uri={uri} size={size} fallback={fallback} /> : null}</View>
}

/** An address without ".svg" may still hold a drawing, which shows when it fails as a photo. */
function RemotePicture({ uri, size, fallback }: { uri: string; size: number; fallback: ReactNode }) {
  const [failed, setFailed] = useState({ uri: '', as: 'photo' })
  const hasFailed = failed.uri === uri
  const isDrawing = uri.replace(/\?.*/s, '').toLowerCase().endsWith('.svg')
  if (hasFailed && failed.as === 'drawing') return fallback
  if (isDrawing || hasFailed) return <VectorPicture uri={uri} size={size} onError={() => setFailed({ uri, as: 'drawing' })} />
  return (
    <Image
      source={uri}
      recyclingKey={uri}
      onError={() => setFailed({ uri, as: 'photo' })}
      contentFit="cover"
      loading="eager"
      accessible={false}
      alt=""
      style={{ width: size, height: size }}
    />
  )
}

/** An asset by its logo, else by its flag. */
export type Holding = { symbol: string; logoUrl?: string; countryCode?: string }

export function AssetHoldingIcon({ holding, size = 40, coin }: { holding: Holding; size?: number; coin?: boolean }) {
  const { symbol, logoUrl, countryCode } = holding
  if (tokenLogo(symbol) || logoUrl) return <TokenLogo symbol={symbol} uri={logoUrl} size={size} coin={coin} />
  return countryCode ? <CountryFlag isoCode={countryCode} size={size} /> : null
}
