import { Image } from 'expo-image'
import type { ReactNode } from 'react'

/** A square drawing from an address. The phones' image loader knows one by its content, whatever the server calls it. */
export const VectorPicture = ({ uri, size }: { uri: string; size: number }): ReactNode => (
  <Image source={uri} recyclingKey={uri} contentFit="cover" accessible={false} style={{ width: size, height: size }} />
)
