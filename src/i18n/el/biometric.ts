/**
 * Exports an empty object: no Greek biometrics texts are defined here.
 */
export default {}
