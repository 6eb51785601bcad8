/**
 * Greek labels for copying a deposit address and its destination tag.
 */
export default {
  destinationTag: 'Ετικέτα προορισμού',
  noTagRequired: 'Δεν απαιτείται ετικέτα',
  copyAddress: 'Αντιγραφή διεύθυνσης',
  copyDestinationTag: 'Αντιγραφή ετικέτας προορισμού',
}
