/** Properties of a view whose texts stand in the middle and never run out of it, for texts of others that take no such style. */
export const centredLines: object = {}
