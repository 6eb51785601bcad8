export default {
  title: 'Εισαγάγετε τον κωδικό πρόσβασης',
  subtitle: 'Ξεκλειδώστε τον λογαριασμό σας για να συνεχίσετε',
  biometricPrompt: 'Ξεκλείδωμα με Face ID',
  biometricPromptFingerprint: 'Ξεκλείδωμα με δακτυλικό αποτύπωμα',
  usePasscode: 'Χρήση κωδικού πρόσβασης',
  wrongPasscode: 'Λανθασμένος κωδικός πρόσβασης. Δοκιμάστε ξανά.',
  tooManyAttempts: 'Πάρα πολλές λανθασμένες προσπάθειες. Δοκιμάστε ξανά σε λίγο.',
}
