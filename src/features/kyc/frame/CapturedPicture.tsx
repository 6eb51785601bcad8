import { Image, type ImageProps } from 'expo-image'
import { StyleSheet } from 'react-native'

type CapturedPictureProps = Pick<ImageProps, 'contentFit' | 'blurRadius' | 'accessible'> & {
  uri: string
  /** As the person saw themselves before the camera. */
  mirrored?: boolean
}

/** Fills its parent with a paper or a face. Pictures are otherwise kept on the phone once they were shown, and these must leave it. */
export const CapturedPicture = ({ uri, mirrored, ...picture }: CapturedPictureProps) => (
  <Image {...picture} source={uri} cachePolicy="none" alt="" style={[StyleSheet.absoluteFill, mirrored && { transform: [{ scaleX: -1 }] }]} />
)
