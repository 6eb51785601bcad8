/**
 * Greek accessibility labels. The names in double braces are filled in at run time and must not be
 * translated.
 */
export default {
  otpInput: 'Κωδικός επαλήθευσης',
  portfolio: 'Χαρτοφυλάκιο',
  clearSearch: 'Καθαρισμός αναζήτησης',
  backspace: 'Διαγραφή ψηφίου',
  biometricUnlock: 'Βιομετρικό ξεκλείδωμα',
  digitsTyped: '{{typed}} από {{length}}',
  slide: 'Σελίδα {{number}}',
  copy: 'Αντιγραφή: {{label}}',
  switchSides: 'Εναλλαγή',
}
