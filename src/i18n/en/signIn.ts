/**
 * Holds no strings; the index still registers it as the signIn namespace.
 */
export default {}
