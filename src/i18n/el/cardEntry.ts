/**
 * Greek labels for entering a card, with sample values that only show the expected format.
 */
export default {
  fields: {
    cardNumber: 'Αριθμός κάρτας',
    expiryDate: 'Ημερομηνία λήξης',
    cvv: 'CVV',
  },
  placeholders: {
    cardNumber: '4242 4242 4242 4242',
    expiryDate: 'ΜΜ/ΕΕ',
    cvv: '123',
  },
  scan: 'Σάρωση κάρτας',
  scanComingSoon: 'Η σάρωση κάρτας θα είναι σύντομα διαθέσιμη',
}
