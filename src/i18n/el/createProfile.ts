/**
 * Greek texts for the profile step: the photo, and a tag that may be free, taken or written in
 * letters not allowed.
 */
export default {
  title: 'Προφίλ',
  subtitle: 'Έτσι θα σας βλέπουν οι άλλοι χρήστες Ulvera',
  uploadPhoto: 'Φωτογραφία (προαιρετικό)',
  changePhoto: 'Αλλαγή φωτογραφίας',
  tagLabel: 'Ulvera tag',
  available: 'Το Ulvera tag είναι διαθέσιμο',
  unavailable: 'Το Ulvera tag δεν είναι διαθέσιμο',
  tagLetters: 'Χρησιμοποιήστε λατινικά γράμματα, αριθμούς και _',
  continue: 'Συνέχεια',
}
