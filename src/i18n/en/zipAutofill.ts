/**
 * Holds the English texts for finding an address by ZIP code: title, prompts, hint and empty
 * results.
 */
export default {
  title: 'Autofill by ZIP code',
  drawerSubtitle: 'Enter your ZIP code to find your address',
  searchPlaceholder: 'ZIP code',
  emptyTitle: 'Start typing',
  emptySubtitle: 'Results will appear here',
  resultsHint: 'Tap address to autofill.',
  noResultsTitle: 'No results',
  noResultsSubtitle: 'Check for typos',
}
