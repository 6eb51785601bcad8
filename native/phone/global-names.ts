/** As native code puts it into the engine: nobody sees it in a loop, nobody overwrites it. */
export function offerGlobal(name: string, value: unknown): void {
  Object.defineProperty(globalThis, name, { value, configurable: true, enumerable: false, writable: false })
}
