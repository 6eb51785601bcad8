/**
 * Greek texts for choosing a country of residence; the keys starting with countryPicker belong to
 * the searchable list and its empty result.
 */
export default {
  title: 'Χώρα διαμονής',
  subtitle: 'Μας βοηθά να ετοιμάσουμε τον λογαριασμό σας.',
  placeholder: 'Επιλέξτε χώρα',
  countryPickerTitle: 'Επιλογή χώρας',
  countryPickerSubtitle: 'Λίστα διαθέσιμων χωρών',
  countryPickerSearchPlaceholder: 'Αναζήτηση χώρας',
  countryPickerEmptyTitle: 'Δεν βρέθηκαν αποτελέσματα',
  countryPickerEmptySubtitle: 'Ελέγξτε την ορθογραφία και δοκιμάστε ξανά',
  continue: 'Συνέχεια',
}
