/**
 * Holds no strings; its empty object still fills the kyc namespace in the index.
 */
export default {}
