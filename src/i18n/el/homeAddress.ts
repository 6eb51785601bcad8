/**
 * Greek texts for the home address, with a local example in each placeholder; only the apartment
 * or floor is marked as optional.
 */
export default {
  title: 'Διεύθυνση κατοικίας',
  subtitle: 'Χρησιμοποιήστε τη διεύθυνση των επίσημων εγγράφων σας',
  zipLabel: 'Ταχυδρομικός κώδικας',
  zipPlaceholder: 'π.χ. 105 63',
  streetLabel: 'Οδός και αριθμός',
  streetPlaceholder: 'π.χ. Ερμού 10',
  apartmentLabel: 'Διαμέρισμα / Όροφος (προαιρετικό)',
  apartmentPlaceholder: 'π.χ. Διαμ. 4Β',
  cityLabel: 'Νομός / Πόλη',
  cityPlaceholder: 'π.χ. Αθήνα',
  continue: 'Συνέχεια',
}
