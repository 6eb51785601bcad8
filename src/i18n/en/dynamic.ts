/**
 * Holds no strings, but gives the index a default export to register under dynamic.
 */
export default {}
