// A package below the chain's library says at each load that it runs without its native half, which nothing here needs.
const warn = console.warn
console.warn = (...values: unknown[]) => {
  if (!String(values[0]).startsWith('bigint: Failed to load bindings')) warn(...values)
}
