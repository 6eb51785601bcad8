/**
 * English texts for choosing a country of residence; the keys starting with countryPicker serve
 * the list, its search and its empty result.
 */
export default {
  title: 'Country of residence',
  subtitle: 'This helps us get your account ready.',
  placeholder: 'Select country',
  countryPickerTitle: 'Select country',
  countryPickerSubtitle: 'List of available country',
  countryPickerSearchPlaceholder: 'Search country',
  countryPickerEmptyTitle: 'No results',
  countryPickerEmptySubtitle: 'Check your spelling and try again',
  continue: 'Continue',
}
