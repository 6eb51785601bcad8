/**
 * Exports an empty object, so this Greek group holds no texts.
 */
export default {}
