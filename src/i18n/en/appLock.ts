/**
 * English texts for unlocking, with separate prompts for face and fingerprint and separate errors
 * for one wrong passcode and too many.
 */
export default {
  title: 'Enter passcode',
  subtitle: 'Unlock your account to continue',
  biometricPrompt: 'Unlock with Face ID',
  biometricPromptFingerprint: 'Unlock with fingerprint',
  usePasscode: 'Use passcode',
  wrongPasscode: 'Incorrect passcode. Please try again.',
  tooManyAttempts: 'Too many incorrect attempts. Try again in a moment.',
}
