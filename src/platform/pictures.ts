import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  type ImagePickerOptions,
} from 'expo-image-picker'

export type PictureSource = 'camera' | 'gallery'

/** "refusedForGood": the system will not ask again. */
export type PicturePermission = 'granted' | 'refused' | 'refusedForGood'

export type PickedPicture = { address: string; mimeType?: string; bytes?: number }

const ABILITIES = {
  camera: { request: () => requestCameraPermissionsAsync(), launch: launchCameraAsync },
  gallery: { request: () => requestMediaLibraryPermissionsAsync(), launch: launchImageLibraryAsync },
}

const SQUARE: ImagePickerOptions = { mediaTypes: 'images', allowsEditing: true, aspect: [1, 1], quality: 0.8 }

/** Libraries of iPhones hold HEIC, which few others read. */
const WHOLE: ImagePickerOptions = { mediaTypes: 'images', quality: 1, preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible }

export async function requestPicturePermission(source: PictureSource): Promise<PicturePermission> {
  const { granted, canAskAgain } = await ABILITIES[source].request()
  if (granted) return 'granted'
  return canAskAgain ? 'refused' : 'refusedForGood'
}

/** Lets the person take or choose a picture and crop it to a square. null: they closed the page of the system. */
export const pickSquarePicture = (source: PictureSource): Promise<PickedPicture | null> => pick(source, SQUARE)

/** Lets the person choose a picture, and gives a copy of it in the cache. null: they closed the page of the system. */
export const pickWholePicture = (): Promise<PickedPicture | null> => pick('gallery', WHOLE)

async function pick(source: PictureSource, options: ImagePickerOptions): Promise<PickedPicture | null> {
  const { assets } = await ABILITIES[source].launch(options)
  const picked = assets?.[0]
  return picked ? { address: picked.uri, mimeType: picked.mimeType, bytes: picked.fileSize } : null
}
