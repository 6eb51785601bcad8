/** A parameter that stands in an address several times counts with its first value. */
export const normalizeRouteParam = <T extends string>(value: T | T[] | null | undefined): T | undefined => (Array.isArray(value) ? value[0] : (value ?? undefined))
