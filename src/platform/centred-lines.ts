/** Properties of a view whose texts stand in the middle, for texts of others that take no such style. */
export const centredLines: object = {}
