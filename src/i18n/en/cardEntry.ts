/**
 * English labels for entering a card; the placeholders are sample values that show the format.
 */
export default {
  fields: {
    cardNumber: 'Card number',
    expiryDate: 'Expiry date',
    cvv: 'CVV',
  },
  placeholders: {
    cardNumber: '4242 4242 4242 4242',
    expiryDate: 'MM/YY',
    cvv: '123',
  },
  scan: 'Scan card',
  scanComingSoon: 'Card scanning is coming soon',
}
