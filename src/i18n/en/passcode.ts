/**
 * Words three passcode steps: create, confirm and restore on a device. A failed confirmation and a
 * failed restore have separate messages, because the first compares two entries and the second an
 * earlier passcode.
 */
export default {
  createTitle: 'Create passcode',
  createSubtitle: 'Used to secure your account',
  confirmTitle: 'Confirm passcode',
  confirmSubtitle: 'Enter your passcode again to confirm',
  mismatch: "Passcodes don't match. Please try again.",
  restoreTitle: 'Enter your passcode',
  restoreSubtitle: 'This device needs it once to unlock your wallet. Use the passcode you created earlier — we never store it, so it can only come from you.',
  restoreMismatch: 'Incorrect passcode. Please try again.',
}
