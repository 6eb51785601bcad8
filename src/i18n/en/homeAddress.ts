/**
 * Words the home address form. Only the apartment label is marked optional, and state and city
 * share one label, so a single value is expected to cover both.
 */
export default {
  title: 'Home address',
  subtitle: 'Use the address from your official documents',
  zipLabel: 'ZIP code',
  zipPlaceholder: 'e.g. SW1A 2AA',
  streetLabel: 'Street address',
  streetPlaceholder: 'e.g. 10 Downing Street',
  apartmentLabel: 'Apartment / Suite (optional)',
  apartmentPlaceholder: 'e.g. Apt 4B',
  cityLabel: 'State / City',
  cityPlaceholder: 'e.g. Los Angeles',
  continue: 'Continue',
}
