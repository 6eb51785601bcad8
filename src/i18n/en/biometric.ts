/**
 * English texts for turning on biometrics, with one button text for face and another for
 * fingerprint.
 */
export default {
  title: 'Enable biometrics',
  subtitle: 'Use Face ID or fingerprint for faster and more secure access to your account.',
  enableFaceId: 'Enable Face ID',
  enableFingerprint: 'Enable fingerprint',
  skip: 'Not now',
  prompt: 'Confirm to enable biometrics',
  cancel: 'Cancel',
  failed: 'Could not enable biometrics. Please try again.',
}
