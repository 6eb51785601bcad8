/**
 * Exports an empty object: no Greek passkey texts are defined here.
 */
export default {}
