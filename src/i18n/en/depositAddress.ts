/**
 * Labels an address for receiving funds, with wording for both cases: a destination tag exists, or
 * none is needed.
 */
export default {
  destinationTag: 'Destination tag',
  noTagRequired: 'No tag required',
  copyAddress: 'Copy address',
  copyDestinationTag: 'Copy destination tag',
}
