/**
 * Holds no strings; the index still registers it as the referralCode namespace.
 */
export default {}
