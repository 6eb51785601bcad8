/**
 * English accessibility labels; the names in double braces must match the values passed in.
 */
export default {
  otpInput: 'One-time code',
  portfolio: 'Portfolio',
  clearSearch: 'Clear search',
  backspace: 'Backspace',
  biometricUnlock: 'Biometric unlock',
  digitsTyped: '{{typed}} of {{length}}',
  slide: 'Slide {{number}}',
  copy: 'Copy {{label}}',
  switchSides: 'Switch sides',
}
