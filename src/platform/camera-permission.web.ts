/*
 * Answers from the permissions that the pictures share; a request waits for theirs, then reads the
 * camera's entry anew.
 */
import type * as phone from './camera-permission'
import { permissions, requestPicturePermission } from './pictures.web'

export const cameraPermission: typeof phone.cameraPermission = () => permissions.camera

export const requestCameraPermission: typeof phone.requestCameraPermission = async () => {
  await requestPicturePermission('camera')
  return permissions.camera
}
