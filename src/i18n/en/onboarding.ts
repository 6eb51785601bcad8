/**
 * Words the welcome screen and the errors of saving sign-up data. The title carries its own line
 * break, so it is meant to show on two lines.
 */
export default {
  tagline: 'Money without borders',
  title: 'Your Money,\nYour Choice.',
  subtitle: 'Designed for speed, privacy, and freedom.',
  logIn: 'Log In',
  signUp: 'Sign Up',
  errors: {
    saveFailed: 'Could not save your information. Please try again.',
    tagTaken: 'This Ulvera tag is already taken. Please choose another.',
    rateLimited: 'Too many requests. Please wait a moment and try again.',
    verificationPending: 'Verification is still pending. Please try again in a moment.',
  },
}
