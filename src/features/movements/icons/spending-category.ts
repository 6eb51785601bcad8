/** What a card purchase was for. */
export type SpendingCategory =
  'cafes' | 'grocery' | 'transport' | 'shopping' | 'entertainment' | 'health' | 'travel' | 'bills' | 'sport' | 'education' | 'government' | 'charity' | 'atm' | 'other'
