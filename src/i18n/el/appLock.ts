/**
 * Greek texts for unlocking by passcode, face or fingerprint, and for wrong or too many tries.
 */
export default {
  title: 'Κωδικός πρόσβασης',
  subtitle: 'Ξεκλειδώστε για να συνεχίσετε',
  biometricPrompt: 'Ξεκλείδωμα με Face ID',
  biometricPromptFingerprint: 'Ξεκλείδωμα με δακτυλικό αποτύπωμα',
  usePasscode: 'Χρήση κωδικού',
  wrongPasscode: 'Λανθασμένος κωδικός πρόσβασης. Δοκιμάστε ξανά.',
  tooManyAttempts: 'Πάρα πολλές λανθασμένες προσπάθειες. Δοκιμάστε ξανά σε λίγο.',
}
