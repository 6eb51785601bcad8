/**
 * Words the camera and photo permission prompts, which differ in title and message but share the
 * two button labels.
 */
export default {
  camera: {
    title: 'Camera access needed',
    message: 'Allow camera access in your device settings to continue.',
  },
  gallery: {
    title: 'Photo access needed',
    message: 'Allow photo access in your device settings to continue.',
  },
  openSettings: 'Open settings',
  cancel: 'Cancel',
}
