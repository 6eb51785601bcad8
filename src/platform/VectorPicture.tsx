import { Image } from 'expo-image'
import type { ReactNode } from 'react'

type VectorPictureProps = { uri: string; size: number; onError?: () => void }

/** A square drawing from an address. The phones' image loader knows one by its content, whatever the server calls it. */
export const VectorPicture = ({ uri, size, onError }: VectorPictureProps): ReactNode => (
  <Image source={uri} recyclingKey={uri} onError={onError} contentFit="cover" accessible={false} style={{ width: size, height: size }} />
)
