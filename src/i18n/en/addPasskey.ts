/**
 * English texts that offer a passkey or let the person skip it. The three items are the reasons
 * given for it, and each pairs a title with a description under the same two keys.
 */
export default {
  title: 'Passkeys',
  subtitle: 'Passkeys are easier to use and far more secure than traditional passwords',
  create: 'Enable passkeys',
  skip: 'Skip for now',
  items: {
    passwordless: {
      title: 'Sign in without a password',
      description: 'Create a passkey for faster, secure sign-in - no password needed.',
    },
    secure: {
      title: 'The most secure way to sign in',
      description: 'Passkeys use your device’s security, like a face scan or fingerprint, to protect your account.',
    },
    devices: {
      title: 'Use across all your devices',
      description: 'Save your passkey to iCloud or Google to access your account on multiple devices',
    },
  },
}
